import {useEffect, useRef} from 'react';
import type {Coordinate} from '@/map/mapState';
import {useShowPoints} from './useShowPoints';

type Journey = {
  count: number;
  points: readonly Coordinate[];
  route?: readonly Coordinate[] | null;
  isActive: boolean;
};

/** Moves the map to show all points after one was added, and again once their route is known. */
export function useShowAddedStops({count, points, route, isActive}: Journey) {
  const lastCount = useRef(count);
  const awaitedCount = useRef<number>(undefined);
  const show = useShowPoints();

  useEffect(() => {
    const hasGrown = count > lastCount.current;
    lastCount.current = count;
    if (!isActive || !hasGrown || points.length < 2) return;
    awaitedCount.current = count;
    show(points);
  }, [show, count, points, isActive]);

  useEffect(() => {
    if (!isActive || !route || awaitedCount.current !== count || !leadsThrough(route, points)) {
      return;
    }
    awaitedCount.current = undefined;
    show(route);
  }, [show, count, points, route, isActive]);
}

/** In degrees, about a metre. The ends of a calculated route can be this far from the points. */
const NEAR = 0.00001;

const leadsThrough = (route: readonly Coordinate[], points: readonly Coordinate[]) =>
  points.length > 1 && isNear(route.at(0), points[0]) && isNear(route.at(-1), points.at(-1)!);

const isNear = (point: Coordinate | undefined, other: Coordinate) =>
  !!point &&
  Math.abs(point.latitude - other.latitude) <= NEAR &&
  Math.abs(point.longitude - other.longitude) <= NEAR;
