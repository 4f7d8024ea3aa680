import {BEGIN, type Connection} from './createDb';
import type {SqlRow, SqlValue} from './types';

export type Call = {
  /** Names the piece of work that the call belongs to. */
  turn: string;
  method: 'exec' | 'all';
  sql: string;
  params: readonly SqlValue[];
};
export type Desk = (call: Call) => Promise<SqlRow[]>;

/** Takes the calls of all tabs. One that was closed in the middle of a transaction leaves nothing behind. */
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
