import type {RouteInfoInput, RouteInfoResponse, RouteOptions} from '@/api/apiV2/types.gen';
import {normalizeExistingRouteInfo, type Maybe} from '../data/routeInfo';
import {normalizeRouteOptions} from '../data/normalizeRouteOptions';

type Routes = {
  routeOptions: RouteOptions;
  routeInfo?: RouteInfoInput;
  existingRouteOptions: Maybe<RouteOptions>;
  existingRouteInfo: Maybe<RouteInfoResponse>;
};

/** Whether the route at the service differs from the one that the author sees. */
export const hasRouteMetadataChanges = (routes: Routes) =>
  textOf(routes.routeOptions, routes.routeInfo) !==
  textOf(routes.existingRouteOptions, routes.existingRouteInfo);

const textOf = (routeOptions: Maybe<RouteOptions>, routeInfo: Maybe<RouteInfoResponse>) =>
  JSON.stringify([
    normalizeRouteOptions(routeOptions),
    normalizeExistingRouteInfo(routeInfo) ?? null,
  ]);
