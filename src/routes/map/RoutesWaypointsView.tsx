import {useMemo} from 'react';
import {decodePolyline} from '@/map/decodePolyline';
import {WaypointsView} from '@/map/WaypointsView';

/** The days of a route as one line in a `MapContainer`, from their encoded lines. */
export function RoutesWaypointsView({polylines}: {polylines?: readonly string[]}) {
  const points = useMemo(() => polylines?.flatMap(decodePolyline), [polylines]);
  return <WaypointsView polylines={points} />;
}
