import {log} from '@/core/log';
import {openDatabase} from '@/platform/sql';
import type {SqlRow, SqlValue, Tx} from '@/platform/sql/types';
import {indexes, tables} from './tables';

export const DB_NAME = 'offline_database_after_rn_update.sqlite';

/** Begins the names of tables with countries that are still being written. */
export const ARRIVING = 'Arriving';

/** Runs whenever the database is opened, so that nobody has to ask whether the tables are there. */
export const createTables = async (tx: Tx) => {
  try {
    await dropLeftOvers(tx);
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
    // The database doesn't count as open, so that the next call tries again.
    throw error;
  }
};

/** What was being written when the app ended. */
const dropLeftOvers = async (tx: Tx) => {
  const sql = `SELECT name FROM sqlite_master WHERE type = 'table' AND name LIKE '${ARRIVING}%'`;
  for (const {name} of await tx.all<{name: string}>(sql)) await tx.exec(`DROP TABLE ${name}`);
};

/** The file may be from an earlier version of the app. Columns that came later must take null. */
const addNewColumns = async (tx: Tx, table: string, columns: Record<string, string>) => {
  const known = await tx.all<{name: string}>(`SELECT name FROM pragma_table_info('${table}')`);
  const names = new Set(known.map(({name}) => name));
  for (const [name, type] of Object.entries(columns)) {
    if (!names.has(name)) await tx.exec(`ALTER TABLE ${table} ADD COLUMN ${name} ${type}`);
  }
};

/** The countries on the phone. It is opened by the first call, not at the start of the app. */
export const db = openDatabase(DB_NAME, createTables);

/** One statement; what comes from outside travels as a parameter. */
export const executeSql = async <Row = SqlRow>(sql: string, params: readonly SqlValue[] = []) => {
  try {
    return await db.all<Row>(sql, params);
  } catch (error) {
    // Without the parameters: they can be positions, or what somebody searched for.
    log.error('SQL error:', error, sql);
    throw error;
  }
};
