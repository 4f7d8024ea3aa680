import {useMemo} from 'react';
import {decodePolyline} from '@/map/decodePolyline';
import {WaypointsView} from '@/map/WaypointsView';

/** Draws the encoded lines of a route's days as one line. Use it inside a `MapContainer`. */
export function RoutesWaypointsView({polylines}: {polylines?: readonly string[]}) {
  const points = useMemo(() => polylines?.flatMap(decodePolyline), [polylines]);
  return <WaypointsView polylines={points} />;
}
