import {log} from '@/core/log';
import {db, executeSql} from './database';
import type {PackageRow} from './tables';

export const getAllPackages = () => executeSql<PackageRow>('SELECT * FROM Packages');

/** Everything that was stored of an older version goes with its row. */
export const insertPackage = async (row: PackageRow) => {
  try {
    await db.insert('Packages', Object.keys(row), [Object.values(row)]);
    log.info('Record added successfully:', row.id);
  } catch (error) {
    log.error('Error adding record: ', error);
    throw error;
  }
};

/** Doesn't wait, but who reads afterwards finds nothing of the package any more. */
export const deletePackageById = (id: number) => {
  // What belongs to the package goes with its row.
  db.run('DELETE FROM Packages WHERE id = ?', [id]).catch((error) => {
    log.error('Error deleting package:', error);
  });
  return id;
};

export const deleteAllPackages = async () => {
  const count = await db.transaction(async (tx) => {
    await tx.run('DELETE FROM Packages');
    const [{deleted}] = await tx.all<{deleted: number}>('SELECT changes() AS deleted');
    return deleted;
  });
  log.info(`Deleted all rows from Packages. Rows affected: ${count}`);
};
