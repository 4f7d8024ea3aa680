import type {RouteName} from '@/core/screens';
import type {SearchedPlace} from '@/map/geometry';
import type {MapRegion} from '@/map/mapState';
import type {FilterSet} from '../filters';

/** After a link or a reload all of them are missing. */
export type FilterScreenParams = {
  /** The filters that are set when the screen opens. */
  filters?: FilterSet;
  /** The filters that are set after clearing. Default: none. */
  initialFilters?: FilterSet;
  /** Gets the new filters when they are applied, and an empty set when they are cleared. */
  onSettingFilters?: (filters: FilterSet) => void;
  /** Where sites are counted: in this place, else in `region`. Without both, no count is shown. */
  selectedLocation?: SearchedPlace;
  region?: MapRegion;
  source?: 'journey_create';
  /** The screen to return to, if it isn't the opener. */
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
