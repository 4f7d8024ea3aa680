export type SqlValue = string | number | null;
export type SqlRow = Record<string, SqlValue>;

/** Inside a transaction only its own `Tx` may be used. */
export interface Tx {
  exec(sql: string): Promise<void>;
  all<Row = SqlRow>(sql: string, params?: readonly SqlValue[]): Promise<Row[]>;
  run(sql: string, params?: readonly SqlValue[]): Promise<void>;
  /** A row takes the place of the one with the same key. */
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

/** False when none was ever opened here, told without opening one. Where that costs little, it is always true. */
export type HasDatabases = () => Promise<boolean>;

/** The first call opens the file, which is made where it is missing. `setUp` runs at each opening. */
export type OpenDatabase = (name: string, setUp: (tx: Tx) => Promise<void>) => Db;
