export type SqlValue = string | number | null;
export type SqlRow = Record<string, SqlValue>;

/** Inside a transaction, use only its `Tx`: awaiting a call on the `Db` would block for ever. */
export interface Tx {
  exec(sql: string): Promise<void>;
  all<Row = SqlRow>(sql: string, params?: readonly SqlValue[]): Promise<Row[]>;
  run(sql: string, params?: readonly SqlValue[]): Promise<void>;
  /** Replaces existing rows that have the same key. */
  insert(
    table: string,
    columns: readonly string[],
    rows: readonly (readonly SqlValue[])[],
  ): Promise<void>;
}

/** Calls wait for each other; a transaction is written whole or not at all. */
export interface Db extends Tx {
  transaction<Result>(work: (tx: Tx) => Promise<Result>): Promise<Result>;
}

/**
 * False if no database was ever opened in this browser. Use it to avoid opening one, which is slow
 * in browsers. Always true on phones.
 */
export type HasDatabases = () => Promise<boolean>;

/** The first query opens or creates the file. `setUp` runs each time the file is opened. */
export type OpenDatabase = (name: string, setUp: (tx: Tx) => Promise<void>) => Db;
