import {openDatabaseAsync} from 'expo-sqlite';
import {executeSql} from '@/offline/database';
import {deleteAllPackages} from '@/offline/packages';
import {storePackage} from '@/offline/storePackage';
import {indexes, tables} from '@/offline/tables';
import type {SqlRow} from '@/platform/sql/types';
import {measureWork} from '../measureWork';
import {country, longTexts, makeSites} from './sites';

/** Stores a country with the app's code, then the same rows with bare SQL. */
export const load = async (sites: number) => {
  await deleteAllPackages();
  const pois = [...makeSites(sites, longTexts())];
  const app = await measureWork(() => storePackage(country, {places: [], pois}));

  const rows: Record<string, SqlRow[]> = {};
  for (const table of Object.keys(tables)) rows[table] = await executeSql(`SELECT * FROM ${table}`);
  const database = await openEmptyDatabase();
  const bare = await measureWork(() =>
    database.withTransactionAsync(async () => {
      for (const [table, all] of Object.entries(rows)) await insert(database, table, all);
    }),
  );
  await database.closeAsync();
  return {app, bare};
};

type Database = Awaited<ReturnType<typeof openEmptyDatabase>>;

const openEmptyDatabase = async () => {
  const database = await openDatabaseAsync('bare.sqlite');
  await database.execAsync('PRAGMA page_size = 65536');
  const names = Object.keys(tables).reverse();
  await database.execAsync(names.map((name) => `DROP TABLE IF EXISTS ${name};`).join(''));
  for (const [name, columns] of Object.entries(tables)) {
    const definitions = Object.entries(columns).map((column) => column.join(' '));
    await database.execAsync(`CREATE TABLE ${name} (${definitions.join()})`);
  }
  for (const [name, on] of Object.entries(indexes)) {
    await database.execAsync(`CREATE INDEX ${name} ON ${on}`);
  }
  await database.execAsync('PRAGMA foreign_keys = ON; PRAGMA cache_size = -32000');
  return database;
};

/** In the fastest way we know: 500 short rows as one JSON text, or 100 long ones as parameters. */
const insert = async (database: Database, table: string, rows: SqlRow[]) => {
  if (!rows.length) return;
  const columns = Object.keys(rows[0]);
  const into = `INSERT INTO ${table} (${columns.join()})`;
  const values = columns.map((_, place) => `value ->> ${place}`);
  const marks = `(${columns.map(() => '?').join()})`;
  const rowsPerInsert = 'data' in rows[0] ? 100 : 500;
  for (let start = 0; start < rows.length; start += rowsPerInsert) {
    const some = rows.slice(start, start + rowsPerInsert).map((row) => Object.values(row));
    await ('data' in rows[0]
      ? database.runAsync(`${into} VALUES ${some.map(() => marks).join()}`, some.flat())
      : database.runAsync(`${into} SELECT ${values.join()} FROM json_each(?)`, [
          JSON.stringify(some),
        ]));
  }
};
