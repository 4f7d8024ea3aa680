import type {RouteInfoInput, RouteInfoResponse, RouteOptions} from '@/api/apiV2/types.gen';
import {normalizeExistingRouteInfo, type Given} from '../data/routeInfo';
import {normalizeRouteOptions} from '../picking/routeOptions';

type Routes = {
  routeOptions: RouteOptions;
  routeInfo?: RouteInfoInput;
  existingRouteOptions: Given<RouteOptions>;
  existingRouteInfo: Given<RouteInfoResponse>;
};

/** Whether the route at the service differs from the one that the author sees. */
export const hasRouteMetadataChanges = (routes: Routes) =>
  textOf(routes.routeOptions, routes.routeInfo) !==
  textOf(routes.existingRouteOptions, routes.existingRouteInfo);

const textOf = (routeOptions: Given<RouteOptions>, routeInfo: Given<RouteInfoResponse>) =>
  JSON.stringify([
    normalizeRouteOptions(routeOptions),
    normalizeExistingRouteInfo(routeInfo) ?? null,
  ]);
