import type {Geolocation, Poi} from '@/api/apiV1/types.gen';
import {log} from '@/core/log';
import {files} from '@/platform/files';
import {getAllPackages} from '../packages';
import type {PackageStateItem} from '../packageState';
import {storePackage} from '../storePackage';
import type {PackageRow} from '../tables';
import {fetchArchives, folderOf, type DownloadOptions} from './fetchArchives';
import {InsufficientStorageError} from './InsufficientStorageError';
import {runExclusivelyForPackage, nextVersionName, removeUnusedFiles} from './packageFiles';

/**
 * Downloads a country or its newer version. If this fails or is cancelled, nothing changes.
 * Resolves with undefined after a cancellation.
 */
export const fetchAndPopulateData = async (
  offlinePackage: PackageStateItem,
  options: DownloadOptions,
): Promise<PackageRow | undefined> => {
  const {id} = offlinePackage;
  const {signal} = options;
  const findStored = async () => (await getAllPackages()).find((row) => row.id === id);
  try {
    await throwIfStorageFull(offlinePackage);
    const known = await findStored();
    const downloadUnlessDone = async () => {
      const stored = await findStored();
      // Another tab downloaded it while this one was waiting.
      if (stored && stored.lastUpdatedDate !== known?.lastUpdatedDate) return stored;
      return downloadVersion(nextVersionName(id, stored), offlinePackage, options);
    };
    return await runExclusivelyForPackage(id, downloadUnlessDone, signal);
  } catch (error) {
    if (signal.aborted) return undefined;
    log.error('Error during data population:', id, error);
    throw error;
  }
};

const throwIfStorageFull = async ({approximateFileSizeInKb = 0}: PackageStateItem) => {
  const required = approximateFileSizeInKb * 1024;
  const available = await files.freeSpace();
  if (available < required) throw new InsufficientStorageError(required, available);
};

const downloadVersion = async (
  version: string,
  offlinePackage: PackageStateItem,
  options: DownloadOptions,
) => {
  const {id, name, boundingBox = ''} = offlinePackage;
  const {signal, onProgress} = options;
  const reportProgress = (progress: number) => {
    if (signal.aborted) throw new Error('Operation cancelled');
    onProgress(progress);
  };
  try {
    reportProgress(1);
    const usedSpace = await fetchArchives(offlinePackage, version, options);
    const row: PackageRow = {
      id,
      lastUpdatedDate: new Date().toISOString(),
      name,
      usedSpace,
      tilesDir: `/tiles/${version}`,
      photosDir: `/photos/${version}`,
      boundingBox,
    };
    const dumps = {
      places: files.records<Geolocation>(folderOf('geolocations', version)),
      pois: files.records<Poi>(folderOf('pois', version)),
    };
    let progress = 94;
    await storePackage(row, dumps, () => reportProgress(++progress));
    log.info('Data inserted successfully.', id);
    return row;
  } catch (error) {
    await removeUnusedFiles(id).catch((failure) => {
      log.error('Error removing files of a country:', id, failure);
    });
    throw error;
  }
};
