import {useRef} from 'react';
import {useNavigation, type NavigationProp} from '@react-navigation/native';
import {useIsomorphicLayoutEffect} from '@/core/hooks/useIsomorphicLayoutEffect';
import type {Routes} from '@/core/navigation/routes';
import {useJourneyFiltersStore} from '../data/journeyFiltersStore';
import type {JourneysSortBy} from '../data/journeysQuery';
import {
  parseJourneyDeeplinkParams,
  type JourneyDeeplinkParams,
} from '../data/parseJourneyDeeplinkParams';
import {useJourneyTags} from '../data/useJourneyTags';

/** Filters the journeys as a link says. What the traveller changes after that stays. */
export function useDeeplinkFilters(
  params: JourneyDeeplinkParams | undefined,
  setSortBy: (sortBy: JourneysSortBy) => void,
) {
  // The tabs lie inside the page that got the link.
  const page = useNavigation().getParent<NavigationProp<Routes, 'journeysOverviewScreen'>>();
  const {data: tags} = useJourneyTags();
  const applyFilters = useJourneyFiltersStore((store) => store.applyFilters);
  /** Identifiers that wait for the list of all tags. */
  const awaitedTags = useRef<string[]>([]);

  useIsomorphicLayoutEffect(() => {
    if (params && names.some((name) => params[name] !== undefined)) {
      const {filters, tagIdentifiers, sortBy} = parseJourneyDeeplinkParams(params);
      awaitedTags.current = tagIdentifiers;
      applyFilters(filters);
      if (sortBy) setSortBy(sortBy);
      // Else it would come back with the page, after a sign-in or when the tabs are made anew.
      page?.setParams(spent);
    }
    if (!tags || !awaitedTags.current.length) return;
    applyFilters({
      tags: awaitedTags.current.flatMap(
        (wanted) => tags.find(({identifier}) => identifier === wanted)?.id ?? [],
      ),
    });
    awaitedTags.current = [];
  }, [params, tags, applyFilters, setSortBy, page]);
}

const spent = {
  countries: undefined,
  travelDistance: undefined,
  travelDuration: undefined,
  favorites: undefined,
  tags: undefined,
  sortBy: undefined,
} satisfies Record<keyof JourneyDeeplinkParams, undefined>;
/** The navigation kit adds parameters of its own. */
const names = Object.keys(spent) as (keyof JourneyDeeplinkParams)[];
