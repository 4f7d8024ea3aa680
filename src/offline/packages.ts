import {log} from '@/core/log';
import {hasDatabases} from '@/platform/sql';
import type {Tx} from '@/platform/sql/types';
import {db, executeSql} from './database';
import type {PackageRow} from './tables';

/** Browsers load the database code only if there is a database. Most travellers have none. */
export const getAllPackages = async () =>
  (await hasDatabases()) ? executeSql<PackageRow>('SELECT * FROM Packages') : [];

/** Replaces the row of an older version, which also deletes all its records (ON DELETE CASCADE). */
export const insertPackage = async (row: PackageRow, tx: Tx = db) => {
  try {
    await tx.insert('Packages', Object.keys(row), [Object.values(row)]);
    log.info('Record added successfully:', row.id);
  } catch (error) {
    log.error('Error adding record: ', error);
    throw error;
  }
};

/** Also deletes all records of the package (ON DELETE CASCADE). */
export const removePackage = (id: number) => db.run('DELETE FROM Packages WHERE id = ?', [id]);

/**
 * @unused so far: screens dispatch `deletePackage`, which waits for the deletion. This function
 * doesn't, but later queries no longer find the package.
 */
export const deletePackageById = (id: number) => {
  removePackage(id).catch((error) => {
    log.error('Error deleting package:', error);
  });
  return id;
};

export const deleteAllPackages = async () => {
  // Don't load the database code without need: offline, browsers can't.
  if (!(await hasDatabases())) return;
  const count = await db.transaction(async (tx) => {
    await tx.run('DELETE FROM Packages');
    const [{deleted}] = await tx.all<{deleted: number}>('SELECT changes() AS deleted');
    return deleted;
  });
  log.info(`Deleted all rows from Packages. Rows affected: ${count}`);
};
