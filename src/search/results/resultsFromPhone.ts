import type {LatLng} from '@/api/search/types.gen';
import {log} from '@/core/log';
import type {PriceRecord} from '@/locations/prices';
import type {LocationSearchParams} from '@/map/geometry';
import {getOfflineSearchDriver} from '../drivers/offline/offlineSearchDriver';
import type {SuggestionRow} from '../drivers/offline/statements';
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
    return toList(rows.map(toResultItem));
  } catch (error) {
    log.error('Error fetching offline list results:', error);
    throw error;
  }
}

const toList = (items: ResultItem[], value = items.length): ResultList => ({
  items,
  total: {value, relation: 'eq'},
});

/** The phone doesn't know which sites are new; a link may ask for them all the same. */
const toKnownOrder = ({sortBy, sortOrder}: Partial<SortOption['value']>) =>
  sortBy === 'created' ? ({sortBy: 'relevance', sortOrder: 'desc'} as const) : {sortBy, sortOrder};

const toResultItem = (row: SuggestionRow): ResultItem => ({
  id: row.id,
  sitecode: row.site_code!,
  title: row.title,
  subtitle: row.subtitle ?? undefined,
  thumbnail: row.thumbnail ?? undefined,
  filters: {
    prices: JSON.parse(row.prices) as PriceRecord[],
    rating: row.rating ?? undefined,
    numberOfReviews: row.number_of_reviews ?? undefined,
    maxDuvivoVavod: row.max_camper_spots ?? undefined,
  },
});
