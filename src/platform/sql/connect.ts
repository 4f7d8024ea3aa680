import {openDatabaseAsync} from 'expo-sqlite';
import type {Connection} from './createDb';
import type {SqlRow} from './types';

const CACHE_IN_KB = 32_000;
// Browsers read a large page as fast as a small one, so few large pages are faster. SQLite ignores
// this setting for existing files.
const PAGE_SIZE = 65_536;

export const connect = async (name: string): Promise<Connection> => {
  const database = await openDatabaseAsync(name);
  await database.execAsync(`PRAGMA page_size = ${PAGE_SIZE}; PRAGMA cache_size = -${CACHE_IN_KB}`);
  return {
    exec: (sql) => database.execAsync(sql),
    // Not `database.getAllAsync`: it can hide the actual error behind one from the clean-up.
    all: async (sql, params) => {
      const statement = await database.prepareAsync(sql);
      try {
        const result = await statement.executeAsync<SqlRow>([...params]);
        return await result.getAllAsync();
      } finally {
        await statement.finalizeAsync().catch(() => {});
      }
    },
  };
};
