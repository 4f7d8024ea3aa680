import type {Poi} from '@/api/apiV1/types.gen';
import {log} from '@/core/log';
import type {Tx} from '@/platform/sql/types';
import type {PriceRow, RecordRow, SuggestionRow} from '../tables';
import {insertPrices, insertSuggestions} from './insertRows';
import {isSearchable, toSuggestion, type DumpedRecord} from './toSuggestion';

/** Adds stored places and sites to the offline search. */
export const insertSuggestionsBasedOnPois = (
  rows: readonly Pick<RecordRow, 'id' | 'data'>[],
  packageId: number,
  tx?: Tx,
) =>
  insertSuggestionsOfRecords(
    rows.map(({id, data}) => ({id, record: parse(data)})),
    packageId,
    tx,
  );

/** Adds records to the offline search, skips broken ones, and returns the ids of those added. */
export const insertSuggestionsOfRecords = async (
  records: readonly {id: string; record: DumpedRecord}[],
  packageId: number,
  tx?: Tx,
) => {
  const broken: string[] = [];
  const suggestions = records.flatMap(({id, record}): SuggestionRow | [] => {
    if (isSearchable(record)) return toSuggestion(id, record, packageId);
    broken.push(id);
    return [];
  });
  if (broken.length) log.warn('Left out of the offline search:', broken);
  if (suggestions.length) await insertSuggestions(suggestions, tx);
  return suggestions.map(({id}) => id);
};

/** Inserts the seasonal prices of sites. Insert their suggestions first: prices refer to them. */
export const insertPricesFromPoiData = async (pois: readonly Poi[], tx?: Tx) => {
  const broken: string[] = [];
  const prices = pois.filter(isSearchable).flatMap(({id, prices: seasons}) =>
    (seasons ?? []).flatMap(
      ({startDate, endDate, totalPrice: price = null, currency}): PriceRow | [] => {
        const suggestion_id = `poi-${id}`;
        if (startDate && endDate) {
          return {date_from: startDate, date_to: endDate, price, currency, suggestion_id};
        }
        broken.push(suggestion_id);
        return [];
      },
    ),
  );
  if (broken.length) log.warn('Seasons without dates are left out:', broken);
  // `insertPrices` throws if there are no rows, but a country may have no prices at all.
  if (prices.length) await insertPrices(prices, tx);
};

const parse = (data: string): DumpedRecord => {
  try {
    return JSON.parse(data) ?? {};
  } catch {
    return {};
  }
};
