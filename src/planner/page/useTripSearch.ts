import {useLayoutEffect, useState} from 'react';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {errorOf} from '@/core/store/actions';
import type {SearchItem} from '@/search/searchDriver';
import {NO_ROUTE} from '../routeplannerSlice';
import {useRouteplanner} from './useRouteplanner';

type SearchState = {
  /** Undefined until the search has finished. */
  suggestions?: readonly SearchItem[];
  /** The count of the last search. It stays until the next one has finished. */
  suggestionsCount?: number;
  hasFailed?: boolean;
};

/** Fetches the driving route, and keeps the sites that the map view then finds along it. */
export function useTripSearch() {
  const {hasRoute, hasNoRoute, isUnreachable, refetchRoute} = useDirections();
  const [{suggestions, suggestionsCount, hasFailed}, setSearchState] = useState<SearchState>({});
  return {
    /** Whether the driving route in the store belongs to the current trip. */
    hasRoute,
    hasFailed: hasNoRoute || Boolean(hasFailed),
    isUnreachable,
    suggestions,
    suggestionsCount,
    onSuggestionsChange: useStableCallback((items: readonly SearchItem[], count: number) =>
      setSearchState({suggestions: items, suggestionsCount: count}),
    ),
    onFail: useStableCallback(() =>
      setSearchState({suggestions: [], suggestionsCount, hasFailed: true}),
    ),
    retry: useStableCallback(() => {
      setSearchState({suggestionsCount});
      refetchRoute();
    }),
  };
}

/** Fetches the driving route when the page opens, and whenever the start or end changes. */
function useDirections() {
  const {waypoints, queryPolygons, doFetchDirections, setQueryPolygons} = useRouteplanner();
  const [attempt, setAttempt] = useState(0);
  const [response, setResponse] = useState<{
    waypoints: object;
    attempt: number;
    error?: unknown;
  }>();
  useLayoutEffect(() => {
    let isOutdated = false;
    const end = (error?: unknown) => !isOutdated && setResponse({waypoints, attempt, error});
    setQueryPolygons([]);
    doFetchDirections().then(
      () => end(),
      (failure) => end(errorOf(failure)),
    );
    return () => {
      isOutdated = true;
    };
  }, [waypoints, attempt, doFetchDirections, setQueryPolygons]);

  const hasResponse = response?.waypoints === waypoints && response.attempt === attempt;
  // If start and end are the same, there is no area to search.
  const hasRoute = hasResponse && !response.error && queryPolygons.length > 0;
  const hasNoRoute = hasResponse && !hasRoute;
  return {
    hasRoute,
    hasNoRoute,
    /** The directions service works, but knows no route between the start and the end. */
    isUnreachable: hasNoRoute && (!response.error || response.error === NO_ROUTE),
    refetchRoute: () => setAttempt(attempt + 1),
  };
}
