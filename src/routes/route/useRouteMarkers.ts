import {useMemo} from 'react';
import type {CamperRouteDetailsResponse} from '@/api/apiV1/types.gen';
import {pickCoordinate} from '@/map/geometry';
import {toSightMarkers, toRouteMarkers} from '../map/markers';
import {useMarkersOnMap} from '../map/useMarkersOnMap';

/** Shows a route's start, end and sights on the page's map, and fits the map to the whole route. */
export function useRouteMarkers({id, days}: CamperRouteDetailsResponse) {
  const shown = useMemo(() => {
    const waypoints = days?.flatMap((day) => day.waypoints ?? []) ?? [];
    const sights = days?.flatMap((day) => toSightMarkers(day.sights, day.number)) ?? [];
    const markers = toRouteMarkers({id: `route-${id}`, waypoints, sights});
    return {sights, markers, frame: waypoints.map(pickCoordinate)};
  }, [id, days]);
  useMarkersOnMap(shown.markers, shown.frame);
  return shown;
}
