import {log} from '@/core/log';
import type {SqlRow, Tx} from '@/platform/sql/types';
import {db} from '../database';
import type {PriceRow, SuggestionRow} from '../tables';

// Each call inserts all rows or none. With `tx`, it becomes part of that transaction.

/** All rows must have the same keys as the first one. */
export const insertData = (table: string, rows: readonly SqlRow[], tx?: Tx) =>
  insertRows(tx, table, rows, {
    empty: `No data for ${table}`,
    done: `Data inserted into ${table}`,
    failed: `Error inserting data into ${table}`,
  });

export const insertSuggestions = async (rows: readonly SuggestionRow[], tx?: Tx) => {
  await insertRows(tx, 'Suggestions', rows, {
    empty: 'Invalid or empty suggestions data',
    done: 'Suggestions inserted successfully',
    failed: 'Error inserting into Suggestions:',
  });
  return rows;
};

export const insertPrices = (rows: readonly PriceRow[], tx?: Tx) =>
  insertRows(tx, 'Prices', rows, {
    empty: 'Invalid or empty prices data',
    done: 'Prices inserted successfully',
    failed: 'Error inserting into Prices:',
  });

const insertRows = async (
  tx: Tx = db,
  table: string,
  rows: readonly SqlRow[],
  texts: Record<'empty' | 'done' | 'failed', string>,
) => {
  try {
    if (!rows.length) throw new Error(texts.empty);
    const columns = Object.keys(rows[0]);
    await tx.insert(
      table,
      columns,
      rows.map((row) => columns.map((column) => row[column])),
    );
    log.info(texts.done);
  } catch (error) {
    log.error(texts.failed, error);
    throw error;
  }
};
