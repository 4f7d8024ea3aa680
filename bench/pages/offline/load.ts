import {openDatabaseAsync} from 'expo-sqlite';
import {executeSql} from '@/offline/database';
import {deleteAllPackages} from '@/offline/packages';
import {storePackage} from '@/offline/storePackage';
import {indexes, tables} from '@/offline/tables';
import type {SqlRow} from '@/platform/sql/types';
import {country, longTexts, makeSites} from './sites';

/** Writes a country through the app, then the same rows without it. */
export const load = async (sites: number) => {
  await deleteAllPackages();
  const pois = [...makeSites(sites, longTexts())];
  const app = await watch(() => storePackage(country, {places: [], pois}));

  const rows: Record<string, SqlRow[]> = {};
  for (const table of Object.keys(tables)) rows[table] = await executeSql(`SELECT * FROM ${table}`);
  const database = await openEmpty();
  const bare = await watch(() =>
    database.withTransactionAsync(async () => {
      for (const [table, all] of Object.entries(rows)) await insert(database, table, all);
    }),
  );
  await database.closeAsync();
  return {app, bare};
};

type Database = Awaited<ReturnType<typeof openEmpty>>;

const openEmpty = async () => {
  const database = await openDatabaseAsync('bare.sqlite');
  const names = Object.keys(tables).reverse();
  await database.execAsync(names.map((name) => `DROP TABLE IF EXISTS ${name};`).join(''));
  for (const [name, columns] of Object.entries(tables)) {
    const definitions = Object.entries(columns).map((column) => column.join(' '));
    await database.execAsync(`CREATE TABLE ${name} (${definitions.join()})`);
  }
  for (const [name, on] of Object.entries(indexes)) {
    await database.execAsync(`CREATE INDEX ${name} ON ${on}`);
  }
  await database.execAsync('PRAGMA foreign_keys = ON; PRAGMA cache_size = -16000');
  return database;
};

/** In the fastest way that we know: 500 rows as one text. */
const insert = async (database: Database, table: string, rows: SqlRow[]) => {
  for (let start = 0; start < rows.length; start += 500) {
    const columns = Object.keys(rows[0]);
    const values = columns.map((_, place) => `value ->> ${place}`);
    const sql = `INSERT INTO ${table} (${columns.join()}) SELECT ${values.join()} FROM json_each(?)`;
    const some = rows.slice(start, start + 500).map((row) => Object.values(row));
    await database.runAsync(sql, [JSON.stringify(some)]);
  }
};

/** How long it takes, and the longest time for which nothing else could happen in the page. */
const watch = async (work: () => Promise<unknown>) => {
  const start = performance.now();
  let last = start;
  let pause = 0;
  const note = () => {
    const now = performance.now();
    pause = Math.max(pause, now - last);
    last = now;
  };
  const timer = setInterval(note);
  await work();
  note();
  clearInterval(timer);
  return {time: last - start, pause};
};
