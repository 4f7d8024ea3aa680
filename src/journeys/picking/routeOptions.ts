import type {RouteOptions} from '@/api/apiV2/types.gen';

/** What isn't said to be avoided isn't. Always in this order, so that texts of it can be compared. */
export const normalizeRouteOptions = (options?: RouteOptions | null): Required<RouteOptions> => ({
  avoidMotorway: options?.avoidMotorway ?? false,
  avoidToll: options?.avoidToll ?? false,
  avoidFerry: options?.avoidFerry ?? false,
  avoidUnpaved: options?.avoidUnpaved ?? false,
  avoidCashOnlyTolls: options?.avoidCashOnlyTolls ?? false,
  avoidTunnel: options?.avoidTunnel ?? false,
});
