import FlatQueue from 'flatqueue';
import type {Point} from '../world/model';
import {lazy, memoize} from '../memoize';
import {distance, project, unproject, type MapPoint} from './geometry';
import {areConnected, ferries, townsAround} from './islands';
import {curve, network, type Road} from './roads';

interface DrivingRoute {
  line: Point[];
  kilometres: number;
  hours: number;
}

/** What a route can avoid, unless the detour would be too long. */
export type Avoidable = 'motorway' | 'toll' | 'ferry' | 'unpaved';

/** The fastest route by road and ferry through the points, or undefined if there is none. */
export const findDrivingRoute = (points: readonly Point[], avoid: readonly Avoidable[] = []) => {
  const route: DrivingRoute = {line: points.slice(0, 1), kilometres: 0, hours: 0};
  for (let n = 1; n < points.length; n++) {
    const [from, to] = [points[n - 1], points[n]];
    const leg = findLeg(from.lat, from.lon, to.lat, to.lon, ...avoid);
    if (!leg) return undefined;
    route.line.push(...leg.line);
    route.kilometres += leg.kilometres;
    route.hours += leg.hours;
  }
  return route;
};

/** Cached: moving one stop requests all other legs again. The line leaves out its first point. */
const findLeg = memoize(
  5000,
  (lat: number, lon: number, toLat: number, toLon: number, ...avoid: Avoidable[]) => {
    const steps = findSteps(toMapPoint({lat, lon}), toMapPoint({lat: toLat, lon: toLon}), avoid);
    if (!steps) return undefined;
    const leg: DrivingRoute = {line: [], kilometres: 0, hours: 0};
    for (const {at, link} of steps) {
      const line = curve(link, CURVE_ZOOM).map(([x, y]) => ({x, y}));
      if (at === link.ends[0]) line.reverse();
      const length = line.reduce((sum, place, i) => sum + (i && distance(line[i - 1], place)), 0);
      leg.kilometres += length;
      leg.hours += length / speedOf(link) + (link.isFerry ? BOARDING_HOURS : 0);
      leg.line.push(...line.slice(1).map(toPoint));
    }
    return leg;
  },
);

interface Link extends Road {
  isFerry?: true;
}

interface Step {
  at: MapPoint;
  hours: number;
  link: Link;
  before?: Step;
}

/** An A* search. It estimates the remaining time as a straight line at motorway speed. */
const findSteps = (from: MapPoint, to: MapPoint, avoid: readonly Avoidable[]) => {
  if (!areConnected(from, to)) return undefined;
  const townLinks = linksToTowns(from, to);
  const hours = new Map([[from, 0]]);
  const queue = new FlatQueue<Step>();
  const visitNeighbours = (at: MapPoint, before?: Step) => {
    for (const link of [...(links().get(at) ?? []), ...(townLinks.get(at) ?? [])]) {
      const next = link.ends[link.ends[0] === at ? 1 : 0];
      const isAvoided = avoid.some((avoidable) => IS_KIND[avoidable](link));
      const time = (distance(...link.ends) / speedOf(link)) * (isAvoided ? AVOIDANCE_FACTOR : 1);
      const total = (before?.hours ?? 0) + time + (link.isFerry ? BOARDING_HOURS : 0);
      if (total >= (hours.get(next) ?? Infinity)) continue;
      hours.set(next, total);
      queue.push({at: next, hours: total, link, before}, total + distance(next, to) / SPEEDS[1]);
    }
  };
  visitNeighbours(from);
  for (let step = queue.pop(); step; step = queue.pop()) {
    if (step.at === to) return stepsUpTo(step);
    // Skips this place if a faster way there has been found in the meantime.
    if (step.hours === hours.get(step.at)) visitNeighbours(step.at, step);
  }
  return undefined;
};

const stepsUpTo = (last: Step) => {
  const steps: Step[] = [];
  for (let step: Step | undefined = last; step; step = step.before) steps.unshift(step);
  return steps;
};

/** Roads and ferries by the towns that they join. */
const links = lazy(() => {
  const all = new Map<MapPoint, readonly Link[]>();
  for (const {ends, roadsAtEnds} of network())
    ends.forEach((town, end) => all.set(town, roadsAtEnds[end]));
  for (const ends of ferries()) {
    const ferry: Link = {...link(...ends), isFerry: true};
    for (const town of ends) all.set(town, [...(all.get(town) ?? []), ferry]);
  }
  return all;
});

/** Links both places to the towns around them, and to each other if they share the nearest one. */
const linksToTowns = (from: MapPoint, to: MapPoint) => {
  const [starts, goals] = [townsAround(from), townsAround(to)];
  const townLinks = [
    ...starts.map((town) => link(from, town)),
    ...goals.map((town) => link(town, to)),
  ];
  if (starts[0] && starts[0] === goals[0]) townLinks.push(link(from, to));
  const all = new Map<MapPoint, Link[]>();
  for (const townLink of townLinks) {
    for (const end of townLink.ends) all.set(end, [...(all.get(end) ?? []), townLink]);
  }
  return all;
};

const link = (...ends: [MapPoint, MapPoint]): Link => ({
  ends,
  roadsAtEnds: [[], []],
  rank: 4,
  seed: 0.5,
});

const IS_KIND: Record<Avoidable, (link: Link) => boolean> = {
  motorway: ({rank}) => rank === 1,
  toll: ({rank, ends}) => rank === 1 && ends[0].y > NORTHERNMOST_TOLL,
  ferry: ({isFerry}) => !!isFerry,
  unpaved: ({rank, seed}) => rank === 4 && seed < 0.1,
};
const NORTHERNMOST_TOLL = project(0, 49.5)[1];

/** The speed of a motorhome in km/h, by road rank. */
const SPEEDS = {1: 92, 2: 75, 3: 60, 4: 42};
const speedOf = ({rank, isFerry}: Link) => (isFerry ? 35 : SPEEDS[rank]);
/** The waiting time before a ferry leaves, in hours. */
const BOARDING_HOURS = 0.75;
/** Roads and ferries to avoid count as this many times longer. */
const AVOIDANCE_FACTOR = 8;
/** The line is as detailed as the map's roads at this zoom. */
const CURVE_ZOOM = 10;

const toMapPoint = ({lat, lon}: Point): MapPoint => {
  const [x, y] = project(lon, lat);
  return {x, y};
};
const toPoint = ({x, y}: MapPoint): Point => {
  const [lon, lat] = unproject([x, y]).map((degrees) => Math.round(degrees * 1e5) / 1e5);
  return {lat, lon};
};
