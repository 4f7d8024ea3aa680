import {log} from '@/core/log';
import type {Tx} from '@/platform/sql/types';
import {inTurn} from '@/platform/turns';
import {ARRIVING, db} from './database';
import {insertPackage} from './packages';
import {tables, type PackageRow} from './tables';

type Work = (tx: Tx) => Promise<void>;
/** Runs each `work` in its own transaction. */
export type Write = (work: Work) => Promise<void>;

/**
 * Replaces a country by its newer version. `gather` inserts into temporary tables, which no search
 * reads. Their rows are moved only when all are there, so a failure changes nothing.
 */
export const replacePackage = async (
  row: PackageRow,
  gather: (write: Write) => Promise<void>,
  onMoved: () => void = () => {},
) => {
  // Random, because several countries can be written at the same time.
  const prefix = `${ARRIVING}${Math.random().toString(36).slice(2)}_`;
  const apart = (table: string) => prefix + table;
  const forEach = (toSql: (table: Content) => string): Work => {
    const statements = CONTENTS.flat().map(toSql).join(';');
    return (tx) => tx.exec(statements);
  };
  try {
    await writeInTurn(forEach((table) => `CREATE TABLE ${apart(table)} (${columnsOf(table)})`));
    await gather((work) =>
      writeInTurn((tx) =>
        work({...tx, insert: (table, ...rows) => tx.insert(apart(table), ...rows)}),
      ),
    );
    await writeInTurn(async (tx) => {
      // This also deletes all records of the older version.
      await insertPackage(row, tx);
      for (const together of CONTENTS) {
        const moves = together.map((table) => {
          const columns = columnsOf(table);
          return `INSERT OR REPLACE INTO ${table} (${columns}) SELECT ${columns} FROM ${apart(table)}`;
        });
        await tx.exec(moves.join(';'));
        onMoved();
      }
    });
  } finally {
    await writeInTurn(forEach((table) => `DROP TABLE IF EXISTS ${apart(table)}`)).catch((error) => {
      // `createTables` drops them when the database is opened again.
      log.error('Error clearing up after a package:', error);
    });
  }
};

type Content = Exclude<keyof typeof tables, 'Packages'>;
/**
 * The tables with a package's records. Each group may refer to earlier ones, so the order matters.
 */
const CONTENTS: readonly Content[][] = [['Geolocations', 'Pois'], ['Suggestions'], ['Prices']];

const columnsOf = (table: Content) => Object.keys(tables[table]).join();

/** Parallel downloads write one after the other, so that a search waits for one of them at most. */
const writeInTurn: Write = (work) => inTurn('offline writing', () => db.transaction(work));
