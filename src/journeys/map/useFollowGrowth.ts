import {useEffect, useRef} from 'react';
import {useMapStore} from '@/map/MapContext';
import type {Coordinate} from '@/map/mapState';

type Journey = {
  count: number;
  points: readonly Coordinate[];
  route?: readonly Coordinate[] | null;
  isActive: boolean;
};

/** Shows all points after one was added, and the whole way once it is known for exactly these. */
export function useFollowGrowth({count, points, route, isActive}: Journey) {
  const map = useMapStore();
  const lastCount = useRef(count);
  const awaitedCount = useRef<number>(undefined);

  useEffect(() => {
    const hasGrown = count > lastCount.current;
    lastCount.current = count;
    if (!isActive || !hasGrown || points.length < 2) return;
    awaitedCount.current = count;
    map.getState().setFitToCoordinates(fit(points));
  }, [map, count, points, isActive]);

  useEffect(() => {
    if (!isActive || !route || awaitedCount.current !== count || !leadsThrough(route, points)) {
      return;
    }
    awaitedCount.current = undefined;
    map.getState().setFitToCoordinates(fit(route));
  }, [map, count, points, route, isActive]);
}

/** Clear of the search field, and of the sheet at half height. */
export const aroundJourney = {top: 120, right: 40, bottom: 300, left: 40};

const fit = (coordinates: readonly Coordinate[]) => ({
  coordinates,
  edgePadding: aroundJourney,
  animated: true,
});

/** In degrees, about a metre: the service moves the ends to the nearest road no further than that. */
const NEAR = 0.00001;

const leadsThrough = (route: readonly Coordinate[], points: readonly Coordinate[]) =>
  points.length > 1 && isNear(route.at(0), points[0]) && isNear(route.at(-1), points.at(-1)!);

const isNear = (one: Coordinate | undefined, other: Coordinate) =>
  !!one &&
  Math.abs(one.latitude - other.latitude) <= NEAR &&
  Math.abs(one.longitude - other.longitude) <= NEAR;
