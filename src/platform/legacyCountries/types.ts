import type {SqlValue} from '../sql/types';

/** The database and folders with countries that an earlier version of the app left on a phone. */
export interface LegacyCountries {
  exist(): boolean;
  read<Row>(sql: string, params?: readonly SqlValue[]): Promise<Row[]>;
  /** Moves "/tiles/7" to where `files` expects it, unless a newer version is already there. */
  moveFolder(path: string): Promise<void>;
  /** Removes the database. */
  remove(): Promise<void>;
}
