import type {RouteInfoInput, RouteInfoResponse} from '@/api/apiV2/types.gen';

export type Maybe<Value> = Value | null | undefined;

/** The service accepts distance and duration only together. */
export const normalizeRouteInfo = (
  distanceKm: Maybe<number>,
  durationMinutes: Maybe<number>,
): RouteInfoInput | undefined =>
  distanceKm == null || durationMinutes == null ? undefined : {distanceKm, durationMinutes};

export const normalizeExistingRouteInfo = (routeInfo: Maybe<RouteInfoResponse>) =>
  normalizeRouteInfo(routeInfo?.distanceKm, routeInfo?.durationMinutes);
