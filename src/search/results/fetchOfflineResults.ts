import type {LatLng} from '@/api/search/types.gen';
import {log} from '@/core/log';
import type {LocationSearchParams} from '@/map/geometry';
import {getOfflineSearchDriver} from '../drivers/offline/offlineSearchDriver';
import {toCardItem} from '../drivers/offline/toItems';
import type {FilterSet} from '../filters';
import type {SortOption} from '../sortOptions';
import type {ResultItem, ResultList} from './fetchOnlineResults';
import {getAreaCentre, toAreaFilter} from './searchArea';

type Options = Partial<SortOption['value']> & {
  sortLocation?: LatLng;
  /** 0 returns only the total. */
  limit?: number;
};

/** All sites of the area that the phone has. */
export async function fetchOfflineResults(
  area: LocationSearchParams,
  filters: FilterSet,
  {sortLocation, limit, ...order}: Options,
): Promise<ResultList> {
  const driver = getOfflineSearchDriver();
  const allFilters = [...filters, toAreaFilter(area), {field: 'type', value: 'poi'}];
  try {
    if (limit === 0) return toResultList([], await driver.fetchPoiCount(allFilters));
    const location = sortLocation ?? getAreaCentre(area);
    const rows = await driver.getSuggestions(allFilters, {...toOfflineSortOrder(order), location});
    return toResultList(rows.map(toCardItem));
  } catch (error) {
    log.error('Error fetching offline list results:', error);
    throw error;
  }
}

const toResultList = (items: ResultItem[], value = items.length): ResultList => ({
  items,
  total: {value, relation: 'eq'},
});

/** The phone doesn't know which sites are new, but links can still ask for that order. */
const toOfflineSortOrder = ({sortBy, sortOrder}: Partial<SortOption['value']>) =>
  sortBy === 'created' ? ({sortBy: 'relevance', sortOrder: 'desc'} as const) : {sortBy, sortOrder};
