import {createQueue} from '../createQueue';
import type {Db, SqlRow, SqlValue, Tx} from './types';

/** Implemented for each platform. Wait for each call to finish before the next one. */
export interface Connection {
  exec(sql: string): Promise<void>;
  all(sql: string, params: readonly SqlValue[]): Promise<SqlRow[]>;
}

/** Lets `work` use the connection alone. Calls run one after the other, in their order. */
export type WithConnection = <Result>(
  work: (connection: Connection) => Promise<Result>,
  /** If the connection is lost, work that only reads is done again. */
  isReading?: boolean,
) => Promise<Result>;

export const createDb = (withConnection: WithConnection): Db => {
  const transaction: Db['transaction'] = (work) =>
    withConnection(async (connection) => {
      await connection.exec(BEGIN);
      try {
        const result = await work(createTx(connection));
        await connection.exec('COMMIT');
        return result;
      } catch (error) {
        await connection.exec('ROLLBACK').catch(() => {});
        throw error;
      }
    });
  return {
    transaction,
    exec: (sql) => withConnection((connection) => connection.exec(sql)),
    all: (sql, params) =>
      withConnection((connection) => createTx(connection).all(sql, params), true),
    run: (sql, params) => withConnection((connection) => createTx(connection).run(sql, params)),
    insert: (table, columns, rows) => transaction((tx) => tx.insert(table, columns, rows)),
  };
};

/** Opens a connection and makes it ready for use. */
export const withSetUp =
  (connect: () => Promise<Connection>, setUp: (tx: Tx) => Promise<void>) => async () => {
    try {
      const connection = await connect();
      // SQLite turns foreign keys off for each new connection.
      await connection.exec('PRAGMA foreign_keys = ON');
      await setUp(createTx(connection));
      return connection;
    } catch (error) {
      throw new Error(`Error opening database: ${(error as Error).message}`, {cause: error});
    }
  };

export const BEGIN = 'BEGIN IMMEDIATE';

const createTx = (connection: Connection): Tx => ({
  exec: (sql) => connection.exec(sql),
  all: <Row>(sql: string, params: readonly SqlValue[] = []) =>
    connection.all(sql, params) as Promise<Row[]>,
  run: async (sql, params = []) => {
    await connection.all(sql, params);
  },
  insert: async (table, columns, rows) => {
    const [batchSize, toStatement] = rows[0]?.some(isLong) ? [100, asValues] : [500, asJson];
    for (let start = 0; start < rows.length; start += batchSize) {
      const {sql, params} = toStatement(rows.slice(start, start + batchSize));
      await connection.all(`INSERT OR REPLACE INTO ${table} (${columns.join()}) ${sql}`, params);
    }
  },
});

type Rows = readonly (readonly SqlValue[])[];

const isLong = (value: SqlValue) => typeof value === 'string' && value.length > 500;

/** Passes short values as one JSON text: in browsers, single values take three times as long. */
const asJson = (rows: Rows) => ({
  sql: `SELECT ${rows[0].map((_, index) => `value ->> ${index}`).join()} FROM json_each(?)`,
  params: [JSON.stringify(rows)],
});

/** Passes long values one by one: as JSON they take three times as long and block the page. */
const asValues = (rows: Rows) => ({
  sql: `VALUES ${rows.map((row) => `(${row.map(() => '?').join()})`).join()}`,
  params: rows.flat(),
});

/** For a connection that isn't shared with other browser tabs. */
export const createConnectionQueue = (connect: () => Promise<Connection>): WithConnection => {
  let connection: Promise<Connection> | undefined;
  const enqueue = createQueue();
  const open = () => {
    connection ??= connect().catch((error) => {
      // The next call tries again.
      connection = undefined;
      throw error;
    });
    return connection;
  };
  return (work) => enqueue(async () => work(await open()));
};
