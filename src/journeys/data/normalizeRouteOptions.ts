import type {RouteOptions} from '@/api/apiV2/types.gen';

/** Sets missing options to false. Keep the order: other code compares the options as JSON. */
export const normalizeRouteOptions = (options?: RouteOptions | null): Required<RouteOptions> => ({
  avoidMotorway: options?.avoidMotorway ?? false,
  avoidToll: options?.avoidToll ?? false,
  avoidFerry: options?.avoidFerry ?? false,
  avoidUnpaved: options?.avoidUnpaved ?? false,
  avoidCashOnlyTolls: options?.avoidCashOnlyTolls ?? false,
  avoidTunnel: options?.avoidTunnel ?? false,
});
