import type {GetSearchResultsListData} from '@/api/search/types.gen';
import type {DayOfYear, Point, Site} from '../world/model';
import {distanceBetween} from './geo';
import {priceOn} from './prices';
import {subscriptionLevelOf} from './records';

type Query = NonNullable<GetSearchResultsListData['query']>;
type SortBy = NonNullable<Query['sortBy']>;

export interface Sort {
  by: SortBy;
  order?: Query['sortOrder'];
  /** The point from which distances are measured. */
  from: Point;
  /** The day whose prices are compared. */
  day: DayOfYear;
}

/** Returns a new list. Sites without a price come last in both directions. */
export const sortSites = (sites: readonly Site[], sort: Sort) => {
  const {sortValue, order: defaultOrder} = sorts[sort.by];
  const direction = (sort.order ?? defaultOrder) === 'asc' ? 1 : -1;
  return sites
    .map((site) => ({site, sortValue: sortValue(site, sort)}))
    .sort((a, b) => {
      if (a.sortValue === null || b.sortValue === null) {
        return Number(a.sortValue === null) - Number(b.sortValue === null) || a.site.id - b.site.id;
      }
      // Equal sites are sorted by id, so that their order is the same on every page.
      return direction * (a.sortValue - b.sortValue) || a.site.id - b.site.id;
    })
    .map(({site}) => site);
};

const sorts: Record<
  SortBy,
  {order: 'asc' | 'desc'; sortValue: (site: Site, sort: Sort) => number | null}
> = {
  distance: {order: 'asc', sortValue: (site, {from}) => distanceBetween(from, site)},
  relevance: {order: 'desc', sortValue: (site) => relevanceOf(site)},
  price: {order: 'asc', sortValue: (site, {day}) => priceOn(site, day)},
  rating: {order: 'desc', sortValue: (site) => site.rating},
  created: {order: 'desc', sortValue: (site) => Date.parse(site.createdAt)},
};

export const relevanceOf = (site: Site) => subscriptionLevelOf(site) + ratingOf(site);

/** Few reviews count less, so that one perfect rating doesn't beat a hundred good ones. */
const ratingOf = ({rating, reviewCount}: Site) =>
  (rating * reviewCount + ASSUMED_RATING * ASSUMED_REVIEWS) / (reviewCount + ASSUMED_REVIEWS);
const ASSUMED_RATING = 3.5;
const ASSUMED_REVIEWS = 10;
