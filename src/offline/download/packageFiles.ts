import {log} from '@/core/log';
import {files} from '@/platform/files';
import {runExclusively} from '@/platform/locks';
import {getAllPackages} from '../packages';
import type {PackageRow} from '../tables';

/** Runs all work on the same country one after the other, also across browser tabs. */
export const runExclusivelyForPackage = <Result>(
  id: number,
  work: () => Promise<Result>,
  signal?: AbortSignal,
) => runExclusively(`offline package ${id}`, work, signal);

/**
 * Names the folders of a country's next version: "7", then "7-2". The stored version keeps its own
 * folders until the next one is complete.
 */
export const nextVersionName = (id: number, stored?: PackageRow) => {
  if (!Number.isInteger(id)) throw new Error(`${id} is no package`);
  if (!stored) return `${id}`;
  const [, version = 1] = stored.tilesDir.split('-');
  return `${id}-${Number(version) + 1}`;
};

/**
 * Removes files that no downloaded country uses: dumps, older versions and interrupted downloads.
 */
export const cleanUpAllPackages = async () => {
  try {
    const ids = new Set((await files.folders()).map(toPackageId));
    for (const id of ids) await cleanUpPackage(id);
  } catch (error) {
    log.error('Error looking for files of countries:', error);
  }
};

/** Removes the unused files of one country. If that fails, they are removed next time. */
export const cleanUpPackage = async (id: number) => {
  try {
    await runExclusivelyForPackage(id, () => removeUnusedFiles(id));
  } catch (error) {
    log.error('Error removing files of a country:', id, error);
  }
};

/** Call it inside `runExclusivelyForPackage`, or it removes the files of a running download. */
export const removeUnusedFiles = async (id: number) => {
  const rows = await getAllPackages();
  const inUse = new Set(rows.flatMap(({tilesDir, photosDir}) => [tilesDir, photosDir]));
  for (const folder of await files.folders()) {
    const isInUse = inUse.has(folder.slice(files.baseDir.length));
    if (toPackageId(folder) === id && !isInUse) await files.remove(folder);
  }
};

/** "/tiles/7-2" belongs to 7. */
const toPackageId = (folder: string) => Number.parseInt(folder.split('/').at(-1)!, 10);
