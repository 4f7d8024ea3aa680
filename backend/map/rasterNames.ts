import type {StyleSpecification, SymbolLayerSpecification} from '@maplibre/maplibre-gl-style-spec';
import type {SKRSContext2D} from '@napi-rs/canvas';
import type {Feature, Point} from 'geojson';
import {boxOf, type TileId} from './geometry';
import {fontFamily} from './glyphs';
import {countryNames, placesIn} from './places';
import {createStyleReader} from './styleReader';

/**
 * The width of raster tiles in pixels. Vector tiles are twice as wide, so a raster tile shows a
 * quarter of the vector tile one zoom level lower.
 */
export const TILE_WIDTH = 256;

interface Name {
  lines: string[];
  font: string;
  lineHeight: number;
  color: string;
  halo: {color: string; width: number};
  x: number;
  y: number;
  /** Half of the width and height that the name takes up. */
  width: number;
  height: number;
}

/**
 * Draws the names of a raster tile. Each tile is drawn alone, so it also places the names around
 * it. That way, neighbouring tiles choose the same names, and none is cut off at an edge.
 */
export const drawNames = (context: SKRSContext2D, style: StyleSpecification, tile: TileId) => {
  const zoom = tile.z - 1;
  const placed: Name[] = [];
  // The top layers place their names first.
  for (const layer of style.layers.toReversed()) {
    if (layer.type !== 'symbol' || zoom >= (layer.maxzoom ?? Infinity)) continue;
    for (const name of namesOf(context, layer, tile)) {
      if (!placed.some((other) => overlap(name, other))) placed.push(name);
    }
  }
  placed.forEach((name) => write(context, name));
};

const namesOf = (context: SKRSContext2D, layer: SymbolLayerSpecification, tile: TileId) => {
  const read = createStyleReader(layer, tile.z - 1);
  const near =
    layer['source-layer'] === 'place'
      ? placesIn(boxOf(tile, 1), Math.max(0, tile.z - 1))
      : countryNames();
  const order = (feature: Feature<Point>) => Number(read('symbol-sort-key', styled(feature)) ?? 0);
  return near
    .toSorted((a, b) => order(a) - order(b))
    .map((place): Name => {
      const feature = styled(place);
      const number = (property: string) => Number(read(property, feature));
      const size = number('text-size');
      const [family] = read('text-font', feature) as string[];
      const font = `${size}px "${fontFamily(family)}"`;
      context.font = font;
      const lines = wrap(
        context,
        String(read('text-field', feature)),
        size * number('text-max-width'),
      );
      const lineHeight = size * number('text-line-height');
      const padding = number('text-padding');
      const [x, y] = place.geometry.coordinates;
      return {
        lines,
        font,
        lineHeight,
        color: String(read('text-color', feature)),
        halo: {color: String(read('text-halo-color', feature)), width: number('text-halo-width')},
        x: (x * 2 ** tile.z - tile.x) * TILE_WIDTH,
        y: (y * 2 ** tile.z - tile.y) * TILE_WIDTH,
        width: Math.max(...lines.map((line) => context.measureText(line).width)) / 2 + padding,
        height: (lines.length * lineHeight) / 2 + padding,
      };
    });
};

const styled = ({properties}: Feature<Point>) => ({
  type: 'Point' as const,
  properties: properties ?? {},
});

/** Breaks a name that is too wide into two lines, at the space or hyphen nearest to its middle. */
const wrap = (context: SKRSContext2D, name: string, most: number) => {
  if (context.measureText(name).width <= most) return [name];
  const fromMiddle = (at: number) => Math.abs(at - name.length / 2);
  const gaps = [...name.matchAll(/[ -]/g)].map(({index}) => index + 1);
  const [gap] = gaps.sort((a, b) => fromMiddle(a) - fromMiddle(b));
  return gap ? [name.slice(0, gap).trimEnd(), name.slice(gap)] : [name];
};

const overlap = (a: Name, b: Name) =>
  Math.abs(a.x - b.x) < a.width + b.width && Math.abs(a.y - b.y) < a.height + b.height;

const write = (context: SKRSContext2D, {lines, font, lineHeight, color, halo, x, y}: Name) => {
  context.font = font;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.lineJoin = 'round';
  lines.forEach((line, n) => {
    const middle = y + (n - (lines.length - 1) / 2) * lineHeight;
    context.strokeStyle = halo.color;
    context.lineWidth = halo.width * 2;
    context.strokeText(line, x, middle);
    context.fillStyle = color;
    context.fillText(line, x, middle);
  });
};
