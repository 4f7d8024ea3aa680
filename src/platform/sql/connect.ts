import {openDatabaseAsync} from 'expo-sqlite';
import type {Connection} from './createDb';
import type {SqlRow} from './types';

const CACHE_IN_KB = 32_000;
// In a browser each page costs the same, however long it is. A file keeps what it began with.
const PAGE_SIZE = 65_536;

export const connect = async (name: string): Promise<Connection> => {
  const database = await openDatabaseAsync(name);
  await database.execAsync(`PRAGMA page_size = ${PAGE_SIZE}; PRAGMA cache_size = -${CACHE_IN_KB}`);
  return {
    exec: (sql) => database.execAsync(sql),
    // The package's own short forms report a failed clean-up instead of what went wrong.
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
