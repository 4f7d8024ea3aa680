import initSqlJs from 'sql.js';
import {createDb, createConnectionQueue, withSetUp, type Connection} from './createDb';
import type {HasDatabases, OpenDatabase, SqlRow} from './types';

/** For tests: the same SQL, without a file. */
export const openDatabase: OpenDatabase = (_, setUp) =>
  createDb(createConnectionQueue(withSetUp(connect, setUp)));

export const hasDatabases: HasDatabases = async () => true;

const connect = async (): Promise<Connection> => {
  const {Database} = await initSqlJs();
  const database = new Database();
  return {
    exec: async (sql) => void database.exec(sql),
    all: async (sql, params) => {
      const statement = database.prepare(sql);
      try {
        statement.bind([...params]);
        const rows: SqlRow[] = [];
        while (statement.step()) rows.push(statement.getAsObject() as SqlRow);
        return rows;
      } finally {
        statement.free();
      }
    },
  };
};
