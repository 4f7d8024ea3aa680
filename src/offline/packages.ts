import {log} from '@/core/log';
import {hasDatabases} from '@/platform/sql';
import type {Tx} from '@/platform/sql/types';
import {db, executeSql} from './database';
import type {PackageRow} from './tables';

/** Most travellers never take a country along: their browsers needn't load a database to find none. */
export const getAllPackages = async () =>
  (await hasDatabases()) ? executeSql<PackageRow>('SELECT * FROM Packages') : [];

/** Everything that was stored of an older version goes with its row. */
export const insertPackage = async (row: PackageRow, tx: Tx = db) => {
  try {
    await tx.insert('Packages', Object.keys(row), [Object.values(row)]);
    log.info('Record added successfully:', row.id);
  } catch (error) {
    log.error('Error adding record: ', error);
    throw error;
  }
};

/** What belongs to the package goes with its row. */
export const removePackage = (id: number) => db.run('DELETE FROM Packages WHERE id = ?', [id]);

/** Doesn't wait, but who reads afterwards finds nothing of the package any more. */
export const deletePackageById = (id: number) => {
  removePackage(id).catch((error) => {
    log.error('Error deleting package:', error);
  });
  return id;
};

export const deleteAllPackages = async () => {
  // Without a network, browsers could not even load what opens one.
  if (!(await hasDatabases())) return;
  const count = await db.transaction(async (tx) => {
    await tx.run('DELETE FROM Packages');
    const [{deleted}] = await tx.all<{deleted: number}>('SELECT changes() AS deleted');
    return deleted;
  });
  log.info(`Deleted all rows from Packages. Rows affected: ${count}`);
};
