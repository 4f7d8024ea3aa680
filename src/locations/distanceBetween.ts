import {distance} from '@turf/distance';

type Point = {lat: number; lon: number};

/** As the crow flies, in whole metres. */
export const distanceBetween = (from: Point, to: Point) =>
  Math.round(distance([from.lon, from.lat], [to.lon, to.lat], {units: 'meters'}));
