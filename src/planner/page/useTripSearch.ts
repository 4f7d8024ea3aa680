import {useLayoutEffect, useMemo, useState} from 'react';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {SearchItem} from '@/search/searchDriver';
import {useRouteplanner} from './useRouteplanner';

type Found = {
  /** Undefined until the search has finished. */
  suggestions?: readonly SearchItem[];
  /** The count of the last search. It stays until the next one has finished. */
  suggestionsCount?: number;
  hasFailed?: boolean;
};

/** Fetches the driving route, and keeps the sites that the map view then finds along it. */
export function useTripSearch() {
  const {hasWay, hasNone, askForWay} = useDirections();
  const [{suggestions, suggestionsCount, hasFailed}, setFound] = useState<Found>({});
  return {
    /** Whether the driving route in the store belongs to the current trip. */
    hasWay,
    hasFailed: hasNone || Boolean(hasFailed),
    suggestions,
    suggestionsCount,
    onSuggestionsChange: useStableCallback((items: readonly SearchItem[], count: number) =>
      setFound({suggestions: items, suggestionsCount: count}),
    ),
    onFail: useStableCallback(() => setFound({suggestions: [], suggestionsCount, hasFailed: true})),
    askAgain: useStableCallback(() => {
      setFound({suggestionsCount});
      askForWay();
    }),
  };
}

/** Fetches the driving route when the page opens, and whenever the start or end changes. */
function useDirections() {
  const {waypoints, queryPolygons, doFetchDirections, setQueryPolygons} = useRouteplanner();
  const [attempt, setAttempt] = useState(0);
  const question = useMemo(() => ({waypoints, attempt}), [waypoints, attempt]);
  const [answer, setAnswer] = useState<{question: object; isFound: boolean}>();
  useLayoutEffect(() => {
    let isLate = false;
    const end = (isFound: boolean) => !isLate && setAnswer({question, isFound});
    setQueryPolygons([]);
    doFetchDirections().then(
      () => end(true),
      () => end(false),
    );
    return () => {
      isLate = true;
    };
  }, [question, doFetchDirections, setQueryPolygons]);

  const isAnswered = answer?.question === question;
  // If start and end are the same, there is no area to search.
  const hasWay = isAnswered && answer.isFound && queryPolygons.length > 0;
  return {hasWay, hasNone: isAnswered && !hasWay, askForWay: () => setAttempt(attempt + 1)};
}
