import {log} from '@/core/log';
import {files} from '@/platform/files';
import {inTurn} from '@/platform/turns';
import {getAllPackages} from '../packages';
import type {PackageRow} from '../tables';

/** A country is downloaded, deleted and cleared up one after the other, in all tabs together. */
export const inPackageTurn = <Result>(
  id: number,
  work: () => Promise<Result>,
  signal?: AbortSignal,
) => inTurn(`offline package ${id}`, work, signal);

/** Names the folders of the next version, "7" or "7-2": those of `stored` stay until it is complete. */
export const nameVersion = (id: number, stored?: PackageRow) => {
  if (!Number.isInteger(id)) throw new Error(`${id} is no package`);
  if (!stored) return `${id}`;
  const [, version = 1] = stored.tilesDir.split('-');
  return `${id}-${Number(version) + 1}`;
};

/** Removes what no country on the phone needs: dumps, older versions, downloads that were broken off. */
export const clearUpAll = async () => {
  try {
    const ids = new Set((await files.folders()).map(toPackageId));
    for (const id of ids) await clearUp(id);
  } catch (error) {
    log.error('Error looking for files of countries:', error);
  }
};

/** The same for one package. What cannot be removed waits for the next time. */
export const clearUp = async (id: number) => {
  try {
    await inPackageTurn(id, () => removeUnusedFiles(id));
  } catch (error) {
    log.error('Error removing files of a country:', id, error);
  }
};

/** Has to run in the turn of its package. */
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
