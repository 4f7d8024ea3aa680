import type {RouteInfoInput, RouteInfoResponse} from '@/api/apiV2/types.gen';

export type Given<Value> = Value | null | undefined;

/** The service accepts distance and duration only together. */
export const normalizeRouteInfo = (
  distanceKm: Given<number>,
  durationMinutes: Given<number>,
): RouteInfoInput | undefined =>
  distanceKm == null || durationMinutes == null ? undefined : {distanceKm, durationMinutes};

export const normalizeExistingRouteInfo = (routeInfo: Given<RouteInfoResponse>) =>
  normalizeRouteInfo(routeInfo?.distanceKm, routeInfo?.durationMinutes);
