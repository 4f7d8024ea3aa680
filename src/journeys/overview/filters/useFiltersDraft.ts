import {useState} from 'react';
import {
  initialJourneyFiltersState,
  useJourneyFiltersStore,
  type JourneyFilters,
} from '../../data/journeyFiltersStore';

type ListName = Exclude<keyof JourneyFilters, 'quickFilters'>;

/** The filters as they are being chosen. The overview gets them with `apply`. */
export function useFiltersDraft() {
  const [draft, setDraft] = useState<JourneyFilters>(useJourneyFiltersStore.getState);
  return {
    draft,
    toggle: <Name extends ListName>(name: Name, entry: JourneyFilters[Name][number]) =>
      setDraft((known) => ({...known, [name]: toggled<string>(known[name], entry)})),
    toggleFavorites: () =>
      setDraft((known) => ({...known, quickFilters: {favorites: !known.quickFilters.favorites}})),
    clear: () => setDraft(initialJourneyFiltersState),
    apply: () => useJourneyFiltersStore.getState().applyFilters(draft),
  };
}

const toggled = <Entry>(list: readonly Entry[], entry: Entry) =>
  list.includes(entry) ? list.filter((other) => other !== entry) : [...list, entry];
