import {useCallback, useMemo} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import type {CamperRouteDetailsResponse} from '@/api/apiV1/types.gen';
import {useFitToCoordinates, useMarkers} from '@/map/MapContext';
import {toCoordinate, toSightMarkers, toWayMarkers} from '../map/markers';

/** Puts the ends of a route and its sights on the map of its page, which shows the whole way. */
export function useRouteMarkers({id, days}: CamperRouteDetailsResponse) {
  const {setMarkers} = useMarkers();
  const {setFitToCoordinates} = useFitToCoordinates();
  const shown = useMemo(() => {
    const waypoints = days?.flatMap((day) => day.waypoints ?? []) ?? [];
    const sights = days?.flatMap((day) => toSightMarkers(day.sights, day.number)) ?? [];
    return {waypoints, sights, markers: toWayMarkers({id: `route-${id}`, waypoints, sights})};
  }, [id, days]);
  useFocusEffect(
    useCallback(() => {
      setMarkers(shown.markers);
      setFitToCoordinates({coordinates: shown.waypoints.map(toCoordinate), animated: false});
    }, [shown, setMarkers, setFitToCoordinates]),
  );
  return shown;
}
