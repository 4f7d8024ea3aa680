import {findDrivingRoute, type Avoidable} from '../map/findDrivingRoute';
import type {Point} from '../world/model';
import {pointsOf} from './geography';
import type {Journey, RouteOptions} from './model';

/** The route by road and ferry through the points, or undefined if there is none. */
export const findRoute = (points: readonly Point[], avoid: Partial<RouteOptions> = {}) => {
  const avoided = AVOIDABLE_BY_OPTION.filter(([option]) => avoid[option]).map(
    ([, avoidable]) => avoidable,
  );
  const calculated = findDrivingRoute(points, avoided);
  if (!calculated) return undefined;
  const [metres, seconds] = [
    Math.round(calculated.kilometres * 1000),
    Math.round(calculated.hours * 3600),
  ];
  return {
    distanceMeters: metres,
    distanceKm: metres / 1000,
    durationSeconds: seconds,
    durationMinutes: Math.round(seconds / 60),
    coordinates: calculated.line,
  };
};

/** The line follows the current stops, but a stored distance and duration take precedence. */
export const routeOf = ({stops, avoid, route}: Journey) => {
  const points = pointsOf(stops);
  const calculated = points.length > 1 ? findRoute(points, avoid) : undefined;
  if (!calculated || !route) return calculated;
  const {distanceKm, durationMinutes} = route;
  return {
    ...calculated,
    ...route,
    distanceMeters: Math.round(distanceKm * 1000),
    durationSeconds: Math.round(durationMinutes * 60),
  };
};

export const AVOID_NOTHING: RouteOptions = {
  avoidMotorway: false,
  avoidToll: false,
  avoidFerry: false,
  avoidUnpaved: false,
  avoidCashOnlyTolls: false,
  avoidTunnel: false,
};

/** The other options have no effect, because our map has no tunnels and no cash-only tolls. */
const AVOIDABLE_BY_OPTION: [keyof RouteOptions, Avoidable][] = [
  ['avoidMotorway', 'motorway'],
  ['avoidToll', 'toll'],
  ['avoidFerry', 'ferry'],
  ['avoidUnpaved', 'unpaved'],
];
