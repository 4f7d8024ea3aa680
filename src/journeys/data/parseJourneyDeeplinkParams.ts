import {
  initialJourneyFiltersState,
  type JourneyFiltersState,
  type JourneyLength,
} from './journeyFiltersStore';
import type {JourneysSortBy} from './journeysQuery';

export type JourneyDeeplinkParams = Partial<
  Record<
    'countries' | 'travelDistance' | 'travelDuration' | 'favorites' | 'tags' | 'sortBy',
    string
  >
>;

/**
 * The filters of a deep link to the overview. It contains tag identifiers: the caller has to look
 * up the tag ids once the tags have loaded.
 */
export const parseJourneyDeeplinkParams = (
  params: JourneyDeeplinkParams,
): {filters: JourneyFiltersState; tagIdentifiers: string[]; sortBy?: JourneysSortBy} => ({
  filters: {
    ...initialJourneyFiltersState,
    quickFilters: {favorites: params.favorites === 'true'},
    countries: split(params.countries),
    travelDistance: split(params.travelDistance).filter(isLength),
    travelDuration: split(params.travelDuration).filter(isLength),
  },
  tagIdentifiers: split(params.tags),
  sortBy: params.sortBy === 'relevance' || params.sortBy === 'newest' ? params.sortBy : undefined,
});

const split = (text = '') => text.split(',').filter(Boolean);
const isLength = (text: string): text is JourneyLength =>
  ['short', 'medium', 'long'].includes(text);
