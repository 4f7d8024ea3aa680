import type {SqlValue} from '@/platform/sql/types';

/** A part of an SQL statement. Values belong in `params`, never in the text. */
export type Condition = {sql: string; params: readonly SqlValue[]};

export const allOf = (conditions: readonly Condition[]): Condition => join(conditions, ' AND ');
export const anyOf = (conditions: readonly Condition[]): Condition => join(conditions, ' OR ');

/** Without conditions, every row matches. */
const join = (conditions: readonly Condition[], word: string): Condition => ({
  sql: conditions.map(({sql}) => `(${sql})`).join(word) || 'TRUE',
  params: conditions.flatMap(({params}) => params),
});

export const isBetween = (column: string, a: unknown, b: unknown): Condition => ({
  sql: `${column} BETWEEN ? AND ?`,
  params: [toBound(a), toBound(b)],
});

export const isAtLeast = (column: string, min: unknown): Condition => ({
  sql: `${column} >= ?`,
  params: [toBound(min)],
});

export const isOneOf = (column: string, values: readonly SqlValue[]): Condition => ({
  sql: `${column} IN (${values.map(() => '?').join()})`,
  params: values,
});

/** The two ends of a range: [6, 10], or "0-15". */
export const toBounds = (value: unknown): readonly unknown[] =>
  Array.isArray(value) ? value : String(value).split('-');

/** Links and filters may pass numbers as strings. A missing bound is null and matches nothing. */
const toBound = (value: unknown): SqlValue => {
  if (value === undefined || value === null || value === '') return null;
  return Number.isNaN(Number(value)) ? toText(value) : Number(value);
};

export const toText = (value: unknown) =>
  typeof value === 'string' ? value : JSON.stringify(value);
