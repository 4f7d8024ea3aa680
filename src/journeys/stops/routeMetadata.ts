import type {RouteInfoInput, RouteInfoResponse, RouteOptions} from '@/api/apiV2/types.gen';
import {normalizeRouteOptions} from '../picking/routeOptions';

type Given<Value> = Value | null | undefined;

export const normalizeRouteInfo = (
  distanceKm: Given<number>,
  durationMinutes: Given<number>,
): RouteInfoInput | undefined =>
  distanceKm == null || durationMinutes == null ? undefined : {distanceKm, durationMinutes};

export const normalizeExistingRouteInfo = (routeInfo: Given<RouteInfoResponse>) =>
  normalizeRouteInfo(routeInfo?.distanceKm, routeInfo?.durationMinutes);

type Routes = {
  routeOptions: RouteOptions;
  routeInfo?: RouteInfoInput;
  existingRouteOptions: Given<RouteOptions>;
  existingRouteInfo: Given<RouteInfoResponse>;
};

/** Whether the service would tell of another way than the author sees. */
export const hasRouteMetadataChanges = (routes: Routes) =>
  textOf(routes.routeOptions, routes.routeInfo) !==
  textOf(routes.existingRouteOptions, routes.existingRouteInfo);

const textOf = (routeOptions: Given<RouteOptions>, routeInfo: Given<RouteInfoResponse>) =>
  JSON.stringify([
    normalizeRouteOptions(routeOptions),
    normalizeExistingRouteInfo(routeInfo) ?? null,
  ]);
