import {distance} from '@turf/distance';

type Point = {lat: number; lon: number};

/** The distance in a straight line, in whole metres. */
export const distanceBetween = (from: Point, to: Point) =>
  Math.round(distance([from.lon, from.lat], [to.lon, to.lat], {units: 'meters'}));
