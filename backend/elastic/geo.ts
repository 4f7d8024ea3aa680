import type {Position} from '@/api/elastic/types.gen';
import {refuse} from '../contract/refuse';
import {isInBox} from '../search/geo';
import type {Box, Point} from '../world/model';

/** A ring of points, longitude first, with further rings for its holes. */
type Polygon = readonly Position[][];

/** Returns a function that tells if a point is in one of the polygons. Boxes rule out most. */
export const createPolygonTest = (polygons: readonly Polygon[]) => {
  const parts = polygons.map((polygon) => ({polygon, box: boxAround(polygon.flat())}));
  return (point: Point) =>
    parts.some(({polygon, box}) => isInBox(point, box) && isInPolygon(point, polygon));
};

const boxAround = (positions: readonly Position[]): Box => {
  const lons = positions.map(([lon]) => lon);
  const lats = positions.map(([, lat]) => lat);
  return {
    north: Math.max(...lats),
    west: Math.min(...lons),
    south: Math.min(...lats),
    east: Math.max(...lons),
  };
};

const isInPolygon = ({lat, lon}: Point, rings: Polygon) => {
  let isInside = false;
  for (const ring of rings) {
    ring.forEach(([x, y], i) => {
      const [nextX, nextY] = ring[(i + 1) % ring.length];
      // A line to the east from a point inside crosses the edges an odd number of times.
      const isCrossed = y > lat !== nextY > lat;
      if (isCrossed && lon < x + ((nextX - x) * (lat - y)) / (nextY - y)) isInside = !isInside;
    });
  }
  return isInside;
};

/** "15km" in metres; a plain number is metres already. */
export const parseDistance = (distance: string | number) => {
  const [, number, unit] = /^([\d.]+) *(km|m|)$/.exec(`${distance}`) ?? [];
  if (!number) return refuse(400, 400, `"${distance}" is no distance`);
  return Number(number) * (unit === 'km' ? 1000 : 1);
};
