import {log} from '@/core/log';
import {executeSql} from '@/offline/database';
import type {SqlValue} from '@/platform/sql/types';
import type {FilterSet} from '../../filters';
import type {Pagination} from '../../searchDriver';
import {BaseSearchDriver} from '../baseSearchDriver';
import {
  countSuggestions,
  isPage,
  selectSuggestions,
  type OfflineOptions,
  type SuggestionRow,
} from './statements';
import {toItems} from './toItems';

/** Searches the countries on the phone. */
export class OfflineSearchDriver extends BaseSearchDriver {
  override async fetchSuggestions(
    filters: FilterSet,
    options?: OfflineOptions,
    pagination: Partial<Pagination> = {},
  ) {
    const rows = await this.getSuggestions(filters, options, pagination);
    const items = toItems(rows);
    const total = isPage(pagination) ? await this.fetchPoiCount(filters) : rows.length;
    return {suggestions: items, items, total};
  }

  override async fetchPoiCount(filters: FilterSet) {
    try {
      const {sql, params} = countSuggestions(filters);
      const [row] = await this.executeSql<{row_count: number}>(sql, params);
      return row?.row_count ?? 0;
    } catch (error) {
      log.error('FAILED TO FETCH OFFLINE POI COUNT:', error);
      return 0;
    }
  }

  /** The rows as they are stored, each with its prices. */
  async getSuggestions<Column extends keyof SuggestionRow = keyof SuggestionRow>(
    filters: FilterSet,
    options: OfflineOptions<Column> = {},
    pagination: Partial<Pagination> = {},
  ) {
    const {sql, params} = selectSuggestions(filters, options, pagination);
    return this.executeSql<Pick<SuggestionRow, Column>>(sql, params);
  }

  async executeSql<Row>(sql: string, params: readonly SqlValue[] = []) {
    const rows = await executeSql<Row>(sql, params);
    if (!rows.length) log.warn('No results found for query in offline driver: ', sql);
    return rows;
  }

  /** Does nothing: each country is stored in the language in which it was downloaded. */
  override setLocale() {}
}

/** The app's only instance. */
export const getOfflineSearchDriver = () => (driver ??= new OfflineSearchDriver());
let driver: OfflineSearchDriver | undefined;
