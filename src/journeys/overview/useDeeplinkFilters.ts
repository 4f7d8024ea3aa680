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

/** Applies the filters of a deep link once, so that the user can change them afterwards. */
export function useDeeplinkFilters(
  params: JourneyDeeplinkParams | undefined,
  setSortBy: (sortBy: JourneysSortBy) => void,
) {
  // The parameters of the link belong to the screen around the tabs.
  const page = useNavigation().getParent<NavigationProp<Routes, 'journeysOverviewScreen'>>();
  const {data: tags} = useJourneyTags();
  const applyFilters = useJourneyFiltersStore((store) => store.applyFilters);
  /** The link's tag identifiers, until the tags have loaded and their ids are known. */
  const pendingTagIdentifiers = useRef<string[]>([]);

  useIsomorphicLayoutEffect(() => {
    if (params && names.some((name) => params[name] !== undefined)) {
      const {filters, tagIdentifiers, sortBy} = parseJourneyDeeplinkParams(params);
      pendingTagIdentifiers.current = tagIdentifiers;
      applyFilters(filters);
      if (sortBy) setSortBy(sortBy);
      // Otherwise the filters would apply again when the screen remounts, such as after a sign-in.
      page?.setParams(clearedParams);
    }
    if (!tags || !pendingTagIdentifiers.current.length) return;
    applyFilters({
      tags: pendingTagIdentifiers.current.flatMap(
        (wanted) => tags.find(({identifier}) => identifier === wanted)?.id ?? [],
      ),
    });
    pendingTagIdentifiers.current = [];
  }, [params, tags, applyFilters, setSortBy, page]);
}

const clearedParams = {
  countries: undefined,
  travelDistance: undefined,
  travelDuration: undefined,
  favorites: undefined,
  tags: undefined,
  sortBy: undefined,
} satisfies Record<keyof JourneyDeeplinkParams, undefined>;
/** Only these are filters: the navigation library adds parameters of its own. */
const names = Object.keys(clearedParams) as (keyof JourneyDeeplinkParams)[];
