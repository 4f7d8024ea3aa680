import {BEGIN, type Connection} from './createDb';
import type {SqlRow, SqlValue} from './types';

export type Call = {
  /** Id of the piece of work that the call belongs to, such as a transaction. */
  turn: string;
  method: 'exec' | 'all';
  sql: string;
  params: readonly SqlValue[];
};
export type Desk = (call: Call) => Promise<SqlRow[]>;

/**
 * Runs the calls of all browser tabs. If a tab was closed during a transaction, the next call of
 * another piece of work rolls that transaction back.
 */
export const createDesk = (connection: Connection): Desk => {
  let transactionOf: string | undefined;
  return async ({turn, method, sql, params}) => {
    if (transactionOf && transactionOf !== turn) {
      transactionOf = undefined;
      await connection.exec('ROLLBACK').catch(() => {});
    }
    if (sql === BEGIN) transactionOf = turn;
    if (method === 'all') return connection.all(sql, params);
    await connection.exec(sql);
    if (sql === 'COMMIT' || sql === 'ROLLBACK') transactionOf = undefined;
    return [];
  };
};
