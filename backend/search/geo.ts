import type {Box, Point} from '../world/model';

export const isInBox = ({lat, lon}: Point, {north, west, south, east}: Box) =>
  lat <= north && lat >= south && lon >= west && lon <= east;

/** In metres, along the surface of the earth. */
export const distanceBetween = (a: Point, b: Point) => {
  const height = Math.sin(radians(b.lat - a.lat) / 2) ** 2;
  const width = Math.sin(radians(b.lon - a.lon) / 2) ** 2;
  const chord = height + Math.cos(radians(a.lat)) * Math.cos(radians(b.lat)) * width;
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(chord));
};

export const centreOf = ({north, west, south, east}: Box): Point => ({
  lat: (north + south) / 2,
  lon: (west + east) / 2,
});

const radians = (degrees: number) => (degrees * Math.PI) / 180;
const EARTH_RADIUS = 6_371_000;
