import {tables, type SuggestionRow as StoredRow} from '@/offline/tables';
import {SORT_ORDER} from '@/core/constants';
import {foldText} from '@/core/foldText';
import type {FilterContent, FilterSet} from '../../filters';
import type {Pagination, SearchOptions} from '../../searchDriver';
import {allOf, toText, type Condition} from './condition';
import {suggestionsFilter} from './suggestionsFilter';

export type SuggestionRow = StoredRow & {
  /** JSON text of a list of {price, currency, dateFrom, dateTo}: all seasons of the site. */
  prices: string;
  /** An approximate distance from the search's `location`, in degrees. Use it only for sorting. */
  distance: number;
};

export type OfflineOptions<Column = keyof SuggestionRow> = Pick<
  SearchOptions,
  'location' | 'sortBy' | 'sortOrder'
> & {
  /** Selects only these columns, without `prices`. Collecting those takes most of the time. */
  columns?: readonly Column[];
};

/** The row limits without pagination: `names` for a search by name, otherwise `rows`. */
const MAX_ROWS = {names: 100, rows: 10_000};

export const selectSuggestions = (
  filters: FilterSet,
  options: OfflineOptions,
  pagination: Partial<Pagination>,
): Condition => {
  const {lat, lon} = options.location ?? {lat: 0, lon: 0};
  const selectedColumns = options.columns?.join() ?? WITH_PRICES;
  const where = allOf(suggestionsFilter(filters));
  const name = filters.find(({field}) => field === 'name')?.value;
  const order = orderBy(options) ?? (name === undefined ? NO_ORDER : orderByNameMatch(name));
  const maxRows = name === undefined ? MAX_ROWS.rows : MAX_ROWS.names;
  const {size, from} = isPage(pagination) ? pagination : {size: maxRows, from: 0};
  return {
    sql: `
      SELECT ${selectedColumns} FROM (
        SELECT *, ABS(? - latitude) + ABS(? - longitude) AS distance
        FROM Suggestions WHERE ${where.sql} ${order.sql} LIMIT ? OFFSET ?
      ) AS found`,
    params: [lat, lon, ...where.params, ...order.params, size, from],
  };
};

const SEASON = `JSON_OBJECT('price', price, 'currency', currency, 'dateFrom', date_from, 'dateTo', date_to)`;

/** All columns and the prices. Only for the rows of one page, since collecting prices is slow. */
const WITH_PRICES = `*, COALESCE(
  (SELECT '[' || GROUP_CONCAT(${SEASON}) || ']' FROM Prices WHERE suggestion_id = found.id),
  '[{"price":null,"dateFrom":"","dateTo":""}]'
) AS prices`;

export const countSuggestions = (filters: FilterSet): Condition => {
  const {sql, params} = allOf(suggestionsFilter(filters));
  return {sql: `SELECT COUNT(*) AS row_count FROM Suggestions WHERE ${sql}`, params};
};

export const isPage = (pagination: Partial<Pagination>): pagination is Pagination =>
  pagination.from !== undefined && pagination.size !== undefined;

/** Column names can't be SQL parameters, so unknown ones are rejected. */
const orderBy = ({sortBy, sortOrder}: OfflineOptions): Condition | undefined => {
  if (!sortBy || !sortOrder) return undefined;
  const column = sortBy === 'price' ? 'average_price' : sortBy;
  const isKnown = column === 'distance' || Object.hasOwn(tables.Suggestions, column);
  const direction = sortOrder.toLowerCase();
  if (!isKnown || !Object.values<string>(SORT_ORDER).includes(direction)) {
    throw new Error(`The phone can't sort by "${sortBy} ${sortOrder}"`);
  }
  return {sql: `ORDER BY ${column} ${direction} NULLS LAST`, params: []};
};

const NO_ORDER: Condition = {sql: '', params: []};

/** The earlier the text stands in a name, the better it fits. */
const orderByNameMatch = (text: FilterContent): Condition => ({
  sql: 'ORDER BY INSTR(COALESCE(folded_title, LOWER(title)), ?), level',
  params: [foldText(toText(text))],
});
