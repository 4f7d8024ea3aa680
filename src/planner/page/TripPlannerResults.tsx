import {useEffect, useMemo} from 'react';
import {useMapStore} from '@/map/MapContext';
import {WaypointsView} from '@/map/WaypointsView';
import type {SearchItem} from '@/search/searchDriver';
import type {SortOption} from '@/search/sortOptions';
import {useShowResultsOnMap} from '@/search/useShowResultsOnMap';
import {useTripPlannerData, useTripPlannerFilters} from '@/search/useTripPlannerSearch';
import type {RouteplannerState, Waypoint, WaypointKey} from '../routeplannerSlice';

type Props = RouteplannerState & {
  sortValue: SortOption['value'];
  onSuggestionsChange: (items: readonly SearchItem[], count: number) => void;
  onFail: () => void;
};

/** Draws the driving route on the map, with its start, its end and the sites along it. */
export function TripPlannerResults({
  waypoints,
  queryPolygons,
  routes,
  sortValue,
  onSuggestionsChange,
  onFail,
}: Props) {
  const {fixedFilters} = useTripPlannerFilters(queryPolygons);
  const {suggestions, suggestionsCount, error} = useTripPlannerData(fixedFilters, {
    ...sortValue,
    location: waypoints.start && toLocation(waypoints.start),
  });
  useEffect(() => {
    if (suggestions && suggestionsCount !== undefined)
      onSuggestionsChange(suggestions, suggestionsCount);
  }, [suggestions, suggestionsCount, onSuggestionsChange]);
  useEffect(() => {
    if (error) onFail();
  }, [error, onFail]);
  usePins(suggestions, waypoints);
  const line = useMemo(() => routes[0]?.geometry.coordinates.map(toCoordinate), [routes]);
  return <WaypointsView polylines={line} />;
}

const toCoordinate = ([longitude, latitude]: readonly number[]) => ({latitude, longitude});

const toLocation = ({lat, long}: Waypoint) => ({lat: Number(lat), lon: Number(long)});

/**
 * After each search, shows the pins of the start, the end and the sites, and fits the map to them.
 */
function usePins(
  suggestions: readonly SearchItem[] | undefined,
  {start, end}: RouteplannerState['waypoints'],
) {
  const map = useMapStore();
  const results = useMemo(() => {
    const ends = [toPin('end', end), toPin('start', start)];
    return suggestions && {markers: [...ends, ...suggestions.map(toSitePin)].filter(isPresent)};
  }, [suggestions, start, end]);
  useShowResultsOnMap(results);
  useEffect(() => {
    if (!results) return;
    const coordinates = results.markers.map(({location: {lat, lon}}) => toCoordinate([lon, lat]));
    map.getState().setFitToCoordinates({coordinates, edgePadding: aroundPins, animated: true});
  }, [map, results]);
  useEffect(() => () => map.getState().setMarkers([]), [map]);
}

/** Keeps whole pins visible: they are drawn above their position, and the filters cover the top. */
const aroundPins = {top: 112, right: 20, bottom: 60, left: 20};

const toPin = (key: WaypointKey, end: Waypoint | undefined) =>
  end && {id: `route-${end.lat}-${key}`, type: `route-${key}`, location: toLocation(end)};

const toSitePin = ({location, poiType, ...site}: SearchItem) =>
  location && poiType ? {...site, type: poiType, location} : undefined;

const isPresent = <Pin,>(pin: Pin | undefined): pin is Pin => pin !== undefined;
