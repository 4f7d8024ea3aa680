import type {SqlValue} from '../sql/types';

/** Countries that an earlier version of the app has left on a phone: a database and folders at other places. */
export interface FormerCountries {
  areThere(): boolean;
  read<Row>(sql: string, params?: readonly SqlValue[]): Promise<Row[]>;
  /** Brings "/tiles/7" to where `files` looks for it, unless there is a newer one. */
  moveFolder(path: string): Promise<void>;
  /** Removes the database. */
  remove(): Promise<void>;
}
