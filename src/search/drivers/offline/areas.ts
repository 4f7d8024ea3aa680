import type {CompassBoundingBox} from '../../filters';
import {allOf, isBetween, type Condition} from './condition';

type Position = readonly [longitude: number, latitude: number];
/** Each has an outline, and maybe holes. */
export type Polygons = readonly (readonly (readonly Position[])[])[];
export type Surroundings = {lat: number; lon: number; distance: string};

export const isInBox = ({north, south, east, west}: CompassBoundingBox) =>
  allOf([
    isBetween('latitude', Math.min(north, south), Math.max(north, south)),
    isBetween('longitude', Math.min(east, west), Math.max(east, west)),
  ]);

/** Matches what is within `distance` of the point, such as "15km". */
export const isAround = ({lat, lon, distance}: Surroundings): Condition => {
  const radius = Number.parseFloat(distance);
  const height = radius / KM_PER_DEGREE;
  return allOf([
    isBetween('latitude', lat - height, lat + height),
    {
      sql: `${EARTH_RADIUS_KM} * ACOS(MIN(1,
        SIN(RADIANS(latitude)) * SIN(RADIANS(?)) +
        COS(RADIANS(latitude)) * COS(RADIANS(?)) * COS(RADIANS(longitude - ?)))) <= ?`,
      params: [lat, lat, lon, radius],
    },
  ]);
};

const EARTH_RADIUS_KM = 6371;
const KM_PER_DEGREE = 111.19;

/** A point lies in a polygon when a line from it to the east crosses an odd number of edges. */
export const isInPolygons = (polygons: Polygons): Condition => {
  const edges = polygons.flatMap((rings, polygon) =>
    rings.flatMap((ring) =>
      ring.map((position, index) => [polygon, ...position, ...ring[(index + 1) % ring.length]]),
    ),
  );
  const positions = polygons.flat(2);
  const latitudes = positions.map(([, latitude]) => latitude);
  const longitudes = positions.map(([longitude]) => longitude);
  return allOf([
    // A fast check first, so that few sites are left for the exact one.
    isBetween('latitude', Math.min(...latitudes), Math.max(...latitudes)),
    isBetween('longitude', Math.min(...longitudes), Math.max(...longitudes)),
    {
      sql: `EXISTS (
        WITH edges AS MATERIALIZED (
          SELECT value ->> 0 AS polygon,
            value ->> 1 AS lon1, value ->> 2 AS lat1, value ->> 3 AS lon2, value ->> 4 AS lat2
          FROM json_each(?)
        )
        SELECT 1 FROM edges
        WHERE (lat1 > latitude) <> (lat2 > latitude)
          AND longitude < lon1 + (latitude - lat1) * (lon2 - lon1) / (lat2 - lat1)
        GROUP BY polygon HAVING COUNT(*) % 2
      )`,
      params: [JSON.stringify(edges)],
    },
  ]);
};
