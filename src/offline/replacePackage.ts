import {log} from '@/core/log';
import type {Tx} from '@/platform/sql/types';
import {runExclusively} from '@/platform/locks';
import {TEMPORARY_PREFIX, db} from './database';
import {insertPackage} from './packages';
import {tables, type PackageRow} from './tables';

type Work = (tx: Tx) => Promise<void>;
/** Runs each `work` in its own transaction. */
export type RunTransaction = (work: Work) => Promise<void>;

/**
 * Replaces a country by its newer version. `insertRecords` writes to temporary tables, which no
 * search reads. Their rows are moved only when all are there, so a failure changes nothing.
 */
export const replacePackage = async (
  row: PackageRow,
  insertRecords: (write: RunTransaction) => Promise<void>,
  onMoved: () => void = () => {},
) => {
  // Random, because several countries can be written at the same time.
  const prefix = `${TEMPORARY_PREFIX}${Math.random().toString(36).slice(2)}_`;
  const temporaryName = (table: string) => prefix + table;
  const forEach = (toSql: (table: RecordTable) => string): Work => {
    const statements = TABLE_GROUPS.flat().map(toSql).join(';');
    return (tx) => tx.exec(statements);
  };
  try {
    await runTransactionExclusively(
      forEach((table) => `CREATE TABLE ${temporaryName(table)} (${columnsOf(table)})`),
    );
    await insertRecords((work) =>
      runTransactionExclusively((tx) =>
        work({...tx, insert: (table, ...rows) => tx.insert(temporaryName(table), ...rows)}),
      ),
    );
    await runTransactionExclusively(async (tx) => {
      // This also deletes all records of the older version.
      await insertPackage(row, tx);
      for (const group of TABLE_GROUPS) {
        const moves = group.map((table) => {
          const columns = columnsOf(table);
          return `INSERT OR REPLACE INTO ${table} (${columns}) SELECT ${columns} FROM ${temporaryName(table)}`;
        });
        await tx.exec(moves.join(';'));
        onMoved();
      }
    });
  } finally {
    await runTransactionExclusively(
      forEach((table) => `DROP TABLE IF EXISTS ${temporaryName(table)}`),
    ).catch((error) => {
      // `createTables` drops them when the database is opened again.
      log.error('Error clearing up after a package:', error);
    });
  }
};

type RecordTable = Exclude<keyof typeof tables, 'Packages'>;
/**
 * The tables with a package's records. Each group may refer to earlier ones, so the order matters.
 */
const TABLE_GROUPS: readonly RecordTable[][] = [
  ['Geolocations', 'Pois'],
  ['Suggestions'],
  ['Prices'],
];

const columnsOf = (table: RecordTable) => Object.keys(tables[table]).join();

/** Parallel downloads write one after the other, so that a search waits for one of them at most. */
const runTransactionExclusively: RunTransaction = (work) =>
  runExclusively('offline writing', () => db.transaction(work));
