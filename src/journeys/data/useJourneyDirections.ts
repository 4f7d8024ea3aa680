import {useEffect, useState} from 'react';
import useSWR, {useSWRConfig} from 'swr';
import {unwrapResponse} from '@/api/unwrapResponse';
import {postV1JourneysCalculateRoute} from '@/api/apiV2';
import type {RouteOptions} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useHasIdToken, useUserId} from '@/core/useAuth';
import {normalizeExistingRouteInfo} from './routeInfo';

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
  const debouncedPoints = useDebouncedPoints(points);

  const canFetch = hasIdToken && points.length > 1;
  const toKey = (through: readonly Point[]) =>
    ['journey-route-calculate', pointsText(through), optionsText(routeOptions), userId] as const;
  const {data, isLoading, error} = useSWR(
    canFetch && debouncedPoints.length > 1 ? toKey(debouncedPoints) : null,
    () => fetchRoute(debouncedPoints, routeOptions),
    {keepPreviousData: true, revalidateOnFocus: false},
  );
  const route = canFetch ? data : undefined;
  const isUpToDate = route?.requestKey === requestKey(points, routeOptions);
  const routeInfo = isUpToDate ? normalizeExistingRouteInfo(route) : undefined;
  // After an error, SWR still returns the previous route: don't show its length.
  const length = error ? undefined : route;

  return {
    routeCoordinates: route?.line ?? noLine,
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
      if (routeInfo || !canFetch) return routeInfo;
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

const noLine: Point[] = [];

const DEBOUNCE_MS = 200;

/** Debounces the points, so that several quick changes cause only one request. */
function useDebouncedPoints(points: readonly Point[]) {
  const text = pointsText(points);
  const [debouncedPoints, setDebouncedPoints] = useState(points);
  const update = useStableCallback(() => setDebouncedPoints(points));
  useEffect(() => {
    const timer = setTimeout(update, DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [text, update]);
  return debouncedPoints;
}

async function fetchRoute(points: readonly Point[], routeOptions?: RouteOptions) {
  const coordinates = points.map(({latitude: lat, longitude: lon}) => ({lat, lon}));
  try {
    const route = await unwrapResponse(
      postV1JourneysCalculateRoute({body: {coordinates, routeOptions}}),
    );
    const line = route.coordinates?.map(({lat, lon}) => ({latitude: lat, longitude: lon}));
    return {...route, line, requestKey: requestKey(points, routeOptions)};
  } catch (failure) {
    throw new Error('Could not calculate route', {cause: failure});
  }
}

const requestKey = (points: readonly Point[], routeOptions?: RouteOptions) =>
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
