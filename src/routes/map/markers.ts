import type {CamperRouteDay, CamperRouteSight} from '@/api/apiV1/types.gen';
import {pickCoordinate} from '@/map/geometry';
import type {Coordinate, MarkerItem} from '@/map/mapState';

export type SightMarker = Coordinate & {
  id: string;
  type: 'sight';
  sight: CamperRouteSight;
  /** Undefined if the sight is shown without its day. */
  dayNumber?: number;
};

/** Leaves out sights without a position. */
export const toSightMarkers = (
  sights: readonly CamperRouteSight[] = [],
  dayNumber?: number,
): SightMarker[] =>
  sights.flatMap((sight) => {
    const {id, latitude, longitude} = sight;
    return latitude == null || longitude == null
      ? []
      : [{id: `sight-${id}`, latitude, longitude, type: 'sight', sight, dayNumber}];
  });

type RouteOrDay = {
  /** Such as "route-7" or "day-71". */
  id: string;
  waypoints: CamperRouteDay['waypoints'];
  sights: readonly SightMarker[];
};

/** The markers of a route or a day: its end, its start, and the sights along it. */
export function toRouteMarkers({id, waypoints = [], sights}: RouteOrDay): MarkerItem[] {
  const ends: MarkerItem[] = waypoints.length
    ? [{...pickCoordinate(waypoints[0]), id: `${id}-start`, type: 'route-start'}]
    : [];
  if (waypoints.length > 1) {
    ends.unshift({...pickCoordinate(waypoints.at(-1)!), id: `${id}-end`, type: 'route-end'});
  }
  return [...ends, ...sights.map(toMarker)];
}

const toMarker = ({id, type, ...at}: SightMarker): MarkerItem => ({
  id,
  type,
  ...pickCoordinate(at),
});
