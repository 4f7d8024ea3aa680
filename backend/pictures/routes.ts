import {createCanvas, type SKRSContext2D} from '@napi-rs/canvas';
import type {Feature, Position} from 'geojson';
import {findRoute} from '../journeys/findRoute';
import {project} from '../map/geometry';
import {lakes, land} from '../map/ground';
import type {Point} from '../world/model';

export const ROUTE_WIDTH = 360;

/** A small map with the route through some points. Names would be too small to read. */
export const drawRoute = (stops: readonly Point[], width: number) => {
  const line = (findRoute(stops)?.coordinates ?? stops).map(({lat, lon}) => project(lon, lat));
  const tile = tileAround(line);
  const canvas = createCanvas(width, width);
  const context = canvas.getContext('2d');
  const scale = width * 2 ** tile.z;
  const draw = (positions: readonly Position[]) =>
    positions.forEach(([x, y], index) => {
      const [left, top] = [x * scale - tile.x * width, y * scale - tile.y * width];
      if (index) context.lineTo(left, top);
      else context.moveTo(left, top);
    });
  const fill = (features: readonly Feature[], colour: string) => {
    context.fillStyle = colour;
    for (const {geometry} of features) {
      if (geometry.type !== 'Polygon') continue;
      context.beginPath();
      geometry.coordinates.forEach(draw);
      context.fill('evenodd');
    }
  };

  context.fillStyle = WATER;
  context.fillRect(0, 0, width, width);
  fill(land(tile), LAND);
  fill(lakes(tile), WATER);
  context.beginPath();
  draw(line);
  stroke(context, 'white', width * 0.075);
  stroke(context, ROUTE, width * 0.045);
  return canvas.encode('png');
};

const [WATER, LAND, ROUTE] = ['#bfe0e8', '#f7f5ef', '#0c8746'];

const stroke = (context: SKRSContext2D, colour: string, width: number) => {
  context.lineCap = context.lineJoin = 'round';
  context.strokeStyle = colour;
  context.lineWidth = width;
  context.stroke();
};

/** A square around the line, in the format of a map tile. `z`, `x` and `y` can be fractions. */
const tileAround = (line: readonly Position[]) => {
  const [xs, ys] = [0, 1].map((axis) => line.map((position) => position[axis]));
  const [west, east] = [Math.min(...xs), Math.max(...xs)];
  const [north, south] = [Math.min(...ys), Math.max(...ys)];
  const size = Math.max(east - west, south - north, 2 ** -MAX_ZOOM) * MARGIN;
  const z = -Math.log2(size);
  return {z, x: (west + east) / 2 / size - 0.5, y: (north + south) / 2 / size - 0.5};
};
const MAX_ZOOM = 10;
const MARGIN = 1.35;
