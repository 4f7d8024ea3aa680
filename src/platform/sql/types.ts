export type SqlValue = string | number | null;
export type SqlRow = Record<string, SqlValue>;

/** Inside a transaction only its own `Tx` may be used. */
export interface Tx {
  exec(sql: string): Promise<void>;
  all<Row = SqlRow>(sql: string, params?: SqlValue[]): Promise<Row[]>;
  run(sql: string, params?: SqlValue[]): Promise<void>;
  insert(table: string, columns: string[], rows: SqlValue[][]): Promise<void>;
}

/** Calls wait for each other; a transaction is written whole or not at all. */
export interface Db extends Tx {
  transaction<Result>(work: (tx: Tx) => Promise<Result>): Promise<Result>;
}
