import {useEffect, useState} from 'react';
import useSWR, {useSWRConfig} from 'swr';
import {answerOf} from '@/api/answerOf';
import {postV1JourneysCalculateRoute} from '@/api/apiV2';
import type {RouteOptions} from '@/api/apiV2/types.gen';
import {useHeld} from '@/core/hooks/useHeld';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useHasIdToken, useUserId} from '@/core/useAuth';
import {normalizeExistingRouteInfo} from './routeInfo';
import {toError} from './useChange';

type Point = {latitude: number; longitude: number};

/**
 * The route by road through these points. While a new route is calculated, the previous one stays
 * visible. Only save a distance or duration from `routeInfo` or `readRouteInfo`: they always belong
 * to the current points and options.
 */
export function useJourneyDirections(points: readonly Point[], routeOptions?: RouteOptions) {
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  const {mutate} = useSWRConfig();
  const settled = useSettled(points);

  const canAsk = hasIdToken && points.length > 1;
  const toKey = (through: readonly Point[]) =>
    ['journey-route-calculate', pointsText(through), optionsText(routeOptions), userId] as const;
  const {data, isLoading, error} = useSWR(
    canAsk && settled.length > 1 ? toKey(settled) : null,
    () => fetchRoute(settled, routeOptions),
    {keepPreviousData: true, revalidateOnFocus: false},
  );
  const route = canAsk ? data : undefined;
  const isOfNow = route?.about === about(points, routeOptions);
  const routeInfo = isOfNow ? normalizeExistingRouteInfo(route) : undefined;
  // After an error, SWR still returns the previous route: don't show its length.
  const length = error ? undefined : route;

  return {
    routeCoordinates: useHeld(route?.line ?? [], [route]),
    distanceMeters: length?.distanceMeters ?? null,
    distanceKm: length?.distanceKm ?? null,
    durationSeconds: length?.durationSeconds ?? null,
    durationMinutes: length?.durationMinutes ?? null,
    isLoading,
    error: (error as Error | undefined) ?? null,
    /** Undefined until the route through the current points has been calculated. */
    routeInfo,
    /** Waits for `routeInfo`. Resolves with undefined if the route can't be calculated. */
    readRouteInfo: useStableCallback(async () => {
      if (routeInfo || !canAsk) return routeInfo;
      try {
        const request = fetchRoute(points, routeOptions);
        return normalizeExistingRouteInfo(
          await mutate(toKey(points), request, {revalidate: false}),
        );
      } catch {
        return undefined;
      }
    }),
  };
}

const SETTLED_AFTER_MS = 200;

/** Debounces the points, so that several quick changes cause only one request. */
function useSettled(points: readonly Point[]) {
  const text = pointsText(points);
  const latest = useHeld(points, [text]);
  const [settled, setSettled] = useState(latest);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(latest), SETTLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, [latest]);
  return settled;
}

async function fetchRoute(points: readonly Point[], routeOptions?: RouteOptions) {
  const coordinates = points.map(({latitude: lat, longitude: lon}) => ({lat, lon}));
  try {
    const route = await answerOf(postV1JourneysCalculateRoute({body: {coordinates, routeOptions}}));
    const line = route.coordinates?.map(({lat, lon}) => ({latitude: lat, longitude: lon}));
    return {...route, line, about: about(points, routeOptions)};
  } catch (failure) {
    throw toError('Could not calculate route', failure);
  }
}

const about = (points: readonly Point[], routeOptions?: RouteOptions) =>
  `${pointsText(points)} ${optionsText(routeOptions)}`;

const pointsText = (points: readonly Point[]) =>
  points.map(({latitude, longitude}) => `${latitude},${longitude}`).join('|');

const optionsText = (options?: RouteOptions) =>
  options &&
  [
    options.avoidMotorway,
    options.avoidToll,
    options.avoidFerry,
    options.avoidUnpaved,
    options.avoidCashOnlyTolls,
    options.avoidTunnel,
  ].join('|');
