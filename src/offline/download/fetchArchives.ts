import {get} from '@/core/configRegistry';
import {files} from '@/platform/files';
import {isSearchable, type DumpedRecord} from '../data/toSuggestion';
import type {PackageStateItem} from '../packageState';

export type DownloadOptions = {
  signal: AbortSignal;
  /** In percent, from 0 to 99. */
  onProgress: (progress: number) => void;
};

/** The folder of one archive. `version` is a name such as "7-2", see `nextVersionName`. */
export const folderOf = (kind: Stage['kind'], version: string) =>
  `${files.baseDir}/${kind}/${version}`;

/** Downloads the archives one after the other, and returns their size in bytes. */
export const fetchArchives = async (
  offlinePackage: PackageStateItem,
  version: string,
  options: DownloadOptions,
) => {
  let usedSpace = 0;
  for (const stage of stages) {
    const folder = folderOf(stage.kind, version);
    const exists = await fetchZipAndUnzip(offlinePackage[stage.urlField], folder, stage, options);
    if (exists) usedSpace += await files.size(folder);
    // Photos and tiles are optional. Without places or sites, the stored version has to stay.
    if (stage.isDump && !(exists && (await hasRecords(folder)))) {
      throw new Error(`Package ${offlinePackage.id} has no ${stage.kind}`);
    }
  }
  return usedSpace;
};

type Stage = (typeof stages)[number];
/** `from` and `to` are the download's total progress before and after the archive, in percent. */
const stages = [
  {kind: 'geolocations', urlField: 'urlGeolocationDump', from: 1, to: 7, isDump: true},
  {kind: 'pois', urlField: 'urlPoiDump', from: 7, to: 15, isDump: true},
  {kind: 'photos', urlField: 'urlPhotosZip', from: 15, to: 55, isDump: false},
  {kind: 'tiles', urlField: 'urlTileZip', from: 55, to: 94, isDump: false},
] as const;

/** Resolves with false if the service has no such archive. */
const fetchZipAndUnzip = async (
  url: string | undefined,
  folder: string,
  {from, to}: Stage,
  {signal, onProgress}: DownloadOptions,
) => {
  const onPart = (done: number, total: number) => {
    const percent = Math.floor((done / total) * 100);
    if (percent % 10 === 0) onProgress(from + (percent * (to - from)) / 100);
  };
  const exists =
    !!url && (await files.fetch(toAbsolute(url), folder, {signal, onProgress: onPart}));
  onProgress(to);
  return exists;
};

/** The service may list a path, which is relative to its own URL. */
const toAbsolute = (url: string) =>
  /^https?:/.test(url) ? url : `${get('OFFLINE_BASE_URL')?.replace(/\/$/, '')}${url}`;

const hasRecords = async (folder: string) => {
  for await (const batch of files.records<DumpedRecord>(folder)) {
    if (batch.some(isSearchable)) return true;
  }
  return false;
};
