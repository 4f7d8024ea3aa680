import {useIsomorphicLayoutEffect} from '@/core/hooks/useIsomorphicLayoutEffect';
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
  const {data: tags} = useJourneyTags();
  const applyFilters = useJourneyFiltersStore((store) => store.applyFilters);
  useIsomorphicLayoutEffect(() => {
    if (!params || !Object.values(params).some((value) => value !== undefined)) return;
    const {filters, tagIdentifiers, sortBy} = parseJourneyDeeplinkParams(params);
    const known = tags && {
      tags: tagIdentifiers.flatMap(
        (wanted) => tags.find(({identifier}) => identifier === wanted)?.id ?? [],
      ),
    };
    const progress = progressOf.get(params);
    if (progress === 'done') return;
    if (!progress) {
      applyFilters({...filters, ...known});
      if (sortBy) setSortBy(sortBy);
    } else if (known) {
      applyFilters(known);
    }
    progressOf.set(params, known || !tagIdentifiers.length ? 'done' : 'without tags');
  }, [params, tags, applyFilters, setSortBy]);
}

/** Tabs are made anew, and tags come anew in each language: neither may bring an old link back. */
const progressOf = new WeakMap<JourneyDeeplinkParams, 'without tags' | 'done'>();
