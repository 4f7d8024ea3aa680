import {findWay, type Hurdle} from '../map/findWay';
import {remember} from '../remember';
import type {Point} from '../world/model';
import {pointsOf} from './geography';
import type {Journey, RouteOptions} from './model';

/** The way by road through some points. Undefined: none leads there. */
export const findRoute = (points: readonly Point[], avoid: Partial<RouteOptions> = {}) => {
  const hurdles = HURDLES.filter(([option]) => avoid[option]).map(([, hurdle]) => hurdle);
  const line = points.slice(0, 1);
  let [kilometres, hours] = [0, 0];
  for (let n = 1; n < points.length; n++) {
    const way = findLeg(points[n - 1], points[n], hurdles);
    if (!way) return undefined;
    line.push(...way.line.slice(1));
    kilometres += way.kilometres;
    hours += way.hours;
  }
  const [metres, seconds] = [Math.round(kilometres * 1000), Math.round(hours * 3600)];
  return {
    distanceMeters: metres,
    distanceKm: metres / 1000,
    durationSeconds: seconds,
    durationMinutes: Math.round(seconds / 60),
    coordinates: line,
  };
};

/** The stored distance is the author's, the line always leads through the stops of today. */
export const routeOf = ({stops, avoid, route}: Journey) => {
  const points = pointsOf(stops);
  const way = points.length > 1 ? findRoute(points, avoid) : undefined;
  if (!way || !route) return way;
  const {distanceKm, durationMinutes} = route;
  return {
    ...way,
    ...route,
    distanceMeters: Math.round(distanceKm * 1000),
    durationSeconds: Math.round(durationMinutes * 60),
  };
};

const findLeg = (from: Point, to: Point, avoid: readonly Hurdle[]) =>
  leg(from.lat, from.lon, to.lat, to.lon, ...avoid);

/** Who moves one stop asks for all the other legs again. */
const leg = remember(
  5000,
  (lat: number, lon: number, toLat: number, toLon: number, ...avoid: string[]) =>
    findWay(
      [
        {lat, lon},
        {lat: toLat, lon: toLon},
      ],
      avoid as Hurdle[],
    ),
);

export const AVOID_NOTHING: RouteOptions = {
  avoidMotorway: false,
  avoidToll: false,
  avoidFerry: false,
  avoidUnpaved: false,
  avoidCashOnlyTolls: false,
  avoidTunnel: false,
};

/** Our roads know no tunnels, and every toll takes cards. */
const HURDLES: [keyof RouteOptions, Hurdle][] = [
  ['avoidMotorway', 'motorway'],
  ['avoidToll', 'toll'],
  ['avoidFerry', 'ferry'],
  ['avoidUnpaved', 'unpaved'],
];
