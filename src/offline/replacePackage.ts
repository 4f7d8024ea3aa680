import {log} from '@/core/log';
import type {Tx} from '@/platform/sql/types';
import {inTurn} from '@/platform/turns';
import {ARRIVING, db} from './database';
import {insertPackage} from './packages';
import {tables, type PackageRow} from './tables';

type Work = (tx: Tx) => Promise<void>;
/** Each call is a transaction of its own. */
export type Write = (work: Work) => Promise<void>;

/**
 * Puts a country in place of its older version. What `gather` inserts lies in tables apart, where
 * no search looks, until everything is there. When something fails, nothing has changed.
 */
export const replacePackage = async (
  row: PackageRow,
  gather: (write: Write) => Promise<void>,
  onMoved: () => void = () => {},
) => {
  // Another tab may be loading the same country.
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
      // What belongs to the older version goes with its row.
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
      // The next opening removes them.
      log.error('Error clearing up after a package:', error);
    });
  }
};

type Content = Exclude<keyof typeof tables, 'Packages'>;
/** What belongs to a package, in the order in which it refers to each other. */
const CONTENTS: readonly Content[][] = [['Geolocations', 'Pois'], ['Suggestions'], ['Prices']];

const columnsOf = (table: Content) => Object.keys(tables[table]).join();

/** Countries that arrive side by side take turns, so that a search waits for one of them at most. */
const writeInTurn: Write = (work) => inTurn('offline writing', () => db.transaction(work));
