import type {GetSearchResultsListData} from '@/api/search/types.gen';
import type {DayOfYear, Point, Site} from '../world/model';
import {distanceBetween} from './geo';
import {priceOn} from './prices';
import {levelOf} from './records';

type Query = NonNullable<GetSearchResultsListData['query']>;
export type SortBy = NonNullable<Query['sortBy']>;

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
  const {worth, order: usual} = sorts[sort.by];
  const direction = (sort.order ?? usual) === 'asc' ? 1 : -1;
  return sites
    .map((site) => ({site, worth: worth(site, sort)}))
    .sort((a, b) => {
      if (a.worth === null || b.worth === null) {
        return Number(a.worth === null) - Number(b.worth === null) || a.site.id - b.site.id;
      }
      // Equal sites are sorted by id, so that their order is the same on every page.
      return direction * (a.worth - b.worth) || a.site.id - b.site.id;
    })
    .map(({site}) => site);
};

const sorts: Record<
  SortBy,
  {order: 'asc' | 'desc'; worth: (site: Site, sort: Sort) => number | null}
> = {
  distance: {order: 'asc', worth: (site, {from}) => distanceBetween(from, site)},
  relevance: {order: 'desc', worth: (site) => relevanceOf(site)},
  price: {order: 'asc', worth: (site, {day}) => priceOn(site, day)},
  rating: {order: 'desc', worth: (site) => site.rating},
  created: {order: 'desc', worth: (site) => Date.parse(site.createdAt)},
};

export const relevanceOf = (site: Site) => levelOf(site) + ratingOf(site);

/** Few reviews count less, so that one perfect rating doesn't beat a hundred good ones. */
const ratingOf = ({rating, reviewCount}: Site) =>
  (rating * reviewCount + AVERAGE * DOUBT) / (reviewCount + DOUBT);
const AVERAGE = 3.5;
const DOUBT = 10;
