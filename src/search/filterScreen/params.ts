import type {RouteName} from '@/core/screens';
import type {SearchedPlace} from '@/map/geometry';
import type {MapRegion} from '@/map/mapState';
import type {FilterSet} from '../filters';

/** After a link or a reload all of them are missing. */
export type FilterScreenParams = {
  /** What the traveller starts from. */
  filters?: FilterSet;
  /** What clearing leads back to; without it, no filters. */
  initialFilters?: FilterSet;
  /** Gets the new filters when they are applied, and none when they are cleared. */
  onSettingFilters?: (filters: FilterSet) => void;
  /** Where the sites are counted: in the place, or else in the region. Without both nobody counts. */
  selectedLocation?: SearchedPlace;
  region?: MapRegion;
  source?: 'journey_create';
  /** Where closing leads, if not back to the opener. */
  returnScreen?: RouteName;
  /** The saved set that the traveller has chosen. */
  selectedSavedFilters?: FilterSet;
};

declare module '@/core/screens' {
  interface RouteParams {
    filterScreen: FilterScreenParams | undefined;
    savedFiltersScreen: FilterScreenParams | undefined;
  }
}
