import type {LatLng, LocationPrice} from '@/api/search/types.gen';
import {log} from '@/core/log';
import type {LocationSearchParams} from '@/map/geometry';
import {getOfflineSearchDriver} from '../drivers/offline/offlineSearchDriver';
import type {SuggestionRow} from '../drivers/offline/statements';
import type {FilterSet} from '../filters';
import type {SortOption} from '../sortOptions';
import type {ResultItem, ResultList} from './resultsFromService';
import {centreOf, toAreaFilter} from './searchArea';

type Order = Partial<SortOption['value']> & {sortLocation?: LatLng};

/** All sites of the area that the phone has. */
export async function readResults(
  area: LocationSearchParams,
  filters: FilterSet,
  {sortLocation, ...order}: Order,
): Promise<ResultList> {
  try {
    const rows = await getOfflineSearchDriver().getSuggestions(
      [...filters, toAreaFilter(area), {field: 'type', value: 'poi'}],
      {...toKnownOrder(order), location: sortLocation ?? centreOf(area)},
    );
    return {items: rows.map(toResultItem), total: {value: rows.length, relation: 'eq'}};
  } catch (error) {
    log.error('Error fetching offline list results:', error);
    throw error;
  }
}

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
    prices: JSON.parse(row.prices) as LocationPrice[],
    rating: row.rating ?? undefined,
    numberOfReviews: row.number_of_reviews ?? undefined,
    maxDuvivoVavod: row.max_camper_spots ?? undefined,
  },
});
