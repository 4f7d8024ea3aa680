import {useMemo} from 'react';
import type {CamperRouteDetailsResponse} from '@/api/apiV1/types.gen';
import {toCoordinate} from '@/map/geometry';
import {toSightMarkers, toWayMarkers} from '../map/markers';
import {useMarkersOnMap} from '../map/useMarkersOnMap';

/** Puts the ends of a route and its sights on the map of its page, which shows the whole way. */
export function useRouteMarkers({id, days}: CamperRouteDetailsResponse) {
  const shown = useMemo(() => {
    const waypoints = days?.flatMap((day) => day.waypoints ?? []) ?? [];
    const sights = days?.flatMap((day) => toSightMarkers(day.sights, day.number)) ?? [];
    const markers = toWayMarkers({id: `route-${id}`, waypoints, sights});
    return {sights, markers, frame: waypoints.map(toCoordinate)};
  }, [id, days]);
  useMarkersOnMap(shown.markers, shown.frame);
  return shown;
}
