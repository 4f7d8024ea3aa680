import type {LatLng} from '@/api/search/types.gen';
import {log} from '@/core/log';
import type {LocationSearchParams} from '@/map/geometry';
import {getOfflineSearchDriver} from '../drivers/offline/offlineSearchDriver';
import {toCardItem} from '../drivers/offline/toItems';
import type {FilterSet} from '../filters';
import type {SortOption} from '../sortOptions';
import type {ResultItem, ResultList} from './resultsFromService';
import {centreOf, toAreaFilter} from './searchArea';

type Options = Partial<SortOption['value']> & {
  sortLocation?: LatLng;
  /** 0 for the total alone. */
  limit?: number;
};

/** All sites of the area that the phone has. */
export async function readResults(
  area: LocationSearchParams,
  filters: FilterSet,
  {sortLocation, limit, ...order}: Options,
): Promise<ResultList> {
  const driver = getOfflineSearchDriver();
  const wanted = [...filters, toAreaFilter(area), {field: 'type', value: 'poi'}];
  try {
    if (limit === 0) return toList([], await driver.fetchPoiCount(wanted));
    const location = sortLocation ?? centreOf(area);
    const rows = await driver.getSuggestions(wanted, {...toKnownOrder(order), location});
    return toList(rows.map(toCardItem));
  } catch (error) {
    log.error('Error fetching offline list results:', error);
    throw error;
  }
}

const toList = (items: ResultItem[], value = items.length): ResultList => ({
  items,
  total: {value, relation: 'eq'},
});

/** The phone doesn't know which sites are new, but links can still ask for that order. */
const toKnownOrder = ({sortBy, sortOrder}: Partial<SortOption['value']>) =>
  sortBy === 'created' ? ({sortBy: 'relevance', sortOrder: 'desc'} as const) : {sortBy, sortOrder};
