import {useLayoutEffect, useMemo, useState} from 'react';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {SearchItem} from '@/search/searchDriver';
import {useRouteplanner} from './useRouteplanner';

type Found = {
  /** Absent until the search has answered. */
  suggestions?: readonly SearchItem[];
  /** Of the last answer. */
  suggestionsCount?: number;
  hasFailed?: boolean;
};

/** Looks for the way, and keeps what the map view then finds along it. */
export function useTripSearch() {
  const {hasWay, hasNone, askForWay} = useDirections();
  const [{suggestions, suggestionsCount, hasFailed}, setFound] = useState<Found>({});
  return {
    /** Whether the way that the store has is that of this trip. */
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

/** Asks for the way when the page opens and whenever the trip gets another end. */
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
  // A way from a place to itself has nothing beside it.
  const hasWay = isAnswered && answer.isFound && queryPolygons.length > 0;
  return {hasWay, hasNone: isAnswered && !hasWay, askForWay: () => setAttempt(attempt + 1)};
}
