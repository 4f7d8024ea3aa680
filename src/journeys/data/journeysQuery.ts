import type {JourneyTagResponse} from '@/api/apiV2/types.gen';
import type {GetSearchData} from '@/api/journeysSearch/types.gen';
import type {JourneyFiltersState, JourneyLength} from './journeyFiltersStore';

export type JourneysQuery = NonNullable<GetSearchData['query']>;
export type JourneysSortBy = NonNullable<JourneysQuery['sortBy']>;

type Ranges = Record<JourneyLength, {min: number; max?: number}>;
const KILOMETRES: Ranges = {
  short: {min: 0, max: 250},
  medium: {min: 250, max: 750},
  long: {min: 750},
};
const DAYS: Ranges = {short: {min: 1, max: 8}, medium: {min: 9, max: 21}, long: {min: 22}};

type QueryOptions = {
  filters: JourneyFiltersState;
  /** Absent until they have loaded. */
  tags: readonly JourneyTagResponse[] | undefined;
  sortBy?: JourneysSortBy;
  journeyIds?: readonly string[];
};

/** Leaves out unset filters: the cache key contains the query, and has to match the prefetch. */
export function buildJourneysQuery({
  filters,
  tags,
  sortBy,
  journeyIds,
}: QueryOptions): JourneysQuery {
  const [distanceMin, distanceMax] = buildRangeParams(filters.travelDistance, KILOMETRES);
  const [durationMin, durationMax] = buildRangeParams(filters.travelDuration, DAYS);
  const query: JourneysQuery = {
    journeyIds: joined(journeyIds),
    sortBy,
    countries: joined(filters.countries),
    // Screens know tags by their ids, the search by their identifiers.
    tags: filters.tags.length
      ? (tags ?? [])
          .filter(({id}) => filters.tags.includes(id ?? ''))
          .map(({identifier}) => identifier)
          .join(',')
      : undefined,
    distanceMin,
    distanceMax,
    durationMin,
    durationMax,
  };
  return Object.fromEntries(Object.entries(query).filter(([, value]) => value !== undefined));
}

const joined = (values: readonly string[] = []) => values.join(',') || undefined;

/** The smallest range that contains all chosen ranges, including any gap between them. */
const buildRangeParams = (chosen: readonly JourneyLength[], ranges: Ranges) => {
  const known = chosen.map((length) => ranges[length]).filter(Boolean);
  if (!known.length) return [];
  const max = Math.max(...known.map((range) => range.max ?? Infinity));
  return [Math.min(...known.map(({min}) => min)), max === Infinity ? undefined : max] as const;
};
