import {FillingMap} from '@/map/FillingMap';
import {MapMode} from '@/map/mapState';
import type {SearchItem} from '@/search/searchDriver';
import type {SortOption} from '@/search/sortOptions';
import {TripPlannerResults} from './TripPlannerResults';
import {useRouteplanner} from './useRouteplanner';

type Props = {
  /** Whether the driving route in the store belongs to the current trip. */
  hasRoute: boolean;
  sortValue: SortOption['value'];
  onSuggestionsChange: (items: readonly SearchItem[], count: number) => void;
  onFail: () => void;
};

export function TripPlannerMapView({hasRoute, ...search}: Props) {
  const {waypoints, routes, queryPolygons} = useRouteplanner();
  return (
    <FillingMap mapMode={MapMode.ROUTEPLANNER} edgePadding={padding}>
      {hasRoute && <TripPlannerResults {...{waypoints, routes, queryPolygons}} {...search} />}
    </FillingMap>
  );
}

/** `bottom` is 0, because nothing covers the map's lower edge, where its credit line stands. */
const padding = {top: 100, right: 20, bottom: 0, left: 20};
