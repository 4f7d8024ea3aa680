import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearchResultsList} from '@/api/search';
import type {
  GetSearchResultsListData,
  ListTotal,
  LocationDetailed,
  LocationFilters,
} from '@/api/search/types.gen';
import type {PriceRecord} from '@/locations/prices/prices';

/** A site in the results. Offline, its distance and whether it can be booked are unknown. */
export type ResultItem = Pick<
  LocationDetailed,
  | 'id'
  | 'sitecode'
  | 'title'
  | 'subtitle'
  | 'thumbnail'
  | 'price'
  | 'priceRange'
  | 'subscriptionLevel'
  | 'metaData'
> & {filters: Partial<Omit<LocationFilters, 'prices'>> & {prices?: readonly PriceRecord[]}};

export type ResultList = {total?: ListTotal; items: readonly ResultItem[]};

export async function fetchOnlineResults(
  request: Pick<GetSearchResultsListData, 'headers' | 'query'>,
): Promise<ResultList> {
  const list = await unwrapResponse(getSearchResultsList(request), 'Error fetching list results');
  return {...list, items: (list.items ?? []).map(withMetaData)};
}

/** The service spells this member `metaData` or `metadata`. */
const withMetaData = (item: LocationDetailed & {metadata?: LocationDetailed['metaData']}) => ({
  ...item,
  metaData: item.metaData ?? item.metadata,
});
