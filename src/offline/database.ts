import {log} from '@/core/log';
import {openDatabase} from '@/platform/sql';
import type {SqlRow, SqlValue, Tx} from '@/platform/sql/types';
import {indexes, tables} from './tables';

export const DB_NAME = 'offline_database_after_rn_update.sqlite';

/** Prefix of the temporary tables that hold a country until it is complete. */
export const TEMPORARY_PREFIX = 'Arriving';

/** Runs whenever the database is opened, so that every query can rely on the tables. */
export const createTables = async (tx: Tx) => {
  try {
    await dropTemporaryTables(tx);
    for (const [name, columns] of Object.entries(tables)) {
      const definitions = Object.entries(columns).map((column) => column.join(' '));
      await tx.exec(`CREATE TABLE IF NOT EXISTS ${name} (${definitions.join()})`);
      await addNewColumns(tx, name, columns);
    }
    for (const [name, columns] of Object.entries(indexes)) {
      await tx.exec(`CREATE INDEX IF NOT EXISTS ${name} ON ${columns}`);
    }
  } catch (error) {
    log.error('Error creating tables:', error);
    // Then the database doesn't count as open, and the next call tries again.
    throw error;
  }
};

/** Drops the temporary tables of a download that was running when the app was closed. */
const dropTemporaryTables = async (tx: Tx) => {
  const sql = `SELECT name FROM sqlite_master WHERE type = 'table' AND name LIKE '${TEMPORARY_PREFIX}%'`;
  for (const {name} of await tx.all<{name: string}>(sql)) await tx.exec(`DROP TABLE ${name}`);
};

/**
 * The database may come from an earlier version of the app. Columns added later must allow null.
 */
const addNewColumns = async (tx: Tx, table: string, columns: Record<string, string>) => {
  const known = await tx.all<{name: string}>(`SELECT name FROM pragma_table_info('${table}')`);
  const names = new Set(known.map(({name}) => name));
  for (const [name, type] of Object.entries(columns)) {
    if (!names.has(name)) await tx.exec(`ALTER TABLE ${table} ADD COLUMN ${name} ${type}`);
  }
};

/** The database of the downloaded countries. Its first query opens it, not the start of the app. */
export const db = openDatabase(DB_NAME, createTables);

/** Runs a single statement. Pass values in `params`, never as part of `sql`. */
export const executeSql = async <Row = SqlRow>(sql: string, params: readonly SqlValue[] = []) => {
  try {
    return await db.all<Row>(sql, params);
  } catch (error) {
    // `params` isn't logged, because it can contain positions or search texts.
    log.error('SQL error:', error, sql);
    throw error;
  }
};
