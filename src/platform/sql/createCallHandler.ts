import {BEGIN, type Connection} from './createDb';
import type {SqlRow, SqlValue} from './types';

export type Call = {
  /** Id of the piece of work that the call belongs to, such as a transaction. */
  workId: string;
  method: 'exec' | 'all';
  sql: string;
  params: readonly SqlValue[];
};
export type HandleCall = (call: Call) => Promise<SqlRow[]>;

/**
 * Runs the calls of all browser tabs. If a tab was closed during a transaction, the next call of
 * another piece of work rolls that transaction back.
 */
export const createCallHandler = (connection: Connection): HandleCall => {
  let openTransaction: string | undefined;
  return async ({workId, method, sql, params}) => {
    if (openTransaction && openTransaction !== workId) {
      openTransaction = undefined;
      await connection.exec('ROLLBACK').catch(() => {});
    }
    if (sql === BEGIN) openTransaction = workId;
    if (method === 'all') return connection.all(sql, params);
    await connection.exec(sql);
    if (sql === 'COMMIT' || sql === 'ROLLBACK') openTransaction = undefined;
    return [];
  };
};
