import {create} from 'zustand';

/** How far or how long a journey is. */
export type JourneyLength = 'short' | 'medium' | 'long';

export type JourneyFiltersState = {
  quickFilters: {favorites: boolean};
  /** Two-letter codes. */
  countries: string[];
  /** Tag ids. The search and deep links use the tags' identifiers instead. */
  tags: string[];
  travelDistance: JourneyLength[];
  travelDuration: JourneyLength[];
  /** Set by `applyFilters`; `toggleFavorites` doesn't change it. */
  appliedFiltersCount: number;
};
export type JourneyFilters = Omit<JourneyFiltersState, 'appliedFiltersCount'>;

export const initialJourneyFiltersState: JourneyFiltersState = {
  quickFilters: {favorites: false},
  countries: [],
  tags: [],
  travelDistance: [],
  travelDuration: [],
  appliedFiltersCount: 0,
};

type JourneyFiltersStore = JourneyFiltersState & {
  applyFilters: (filters: Partial<JourneyFilters>) => void;
  toggleFavorites: () => void;
};

/** The filters of the journeys overview, for as long as the app runs. */
export const useJourneyFiltersStore = create<JourneyFiltersStore>((set) => ({
  ...initialJourneyFiltersState,
  applyFilters: (filters) =>
    set((state) => {
      const {quickFilters, countries, tags, travelDistance, travelDuration} = {
        ...state,
        ...filters,
      };
      const lists = {countries, tags, travelDistance, travelDuration};
      return {
        quickFilters,
        ...lists,
        appliedFiltersCount: Number(quickFilters.favorites) + Object.values(lists).flat().length,
      };
    }),
  toggleFavorites: () =>
    set(({quickFilters}) => ({quickFilters: {favorites: !quickFilters.favorites}})),
}));
