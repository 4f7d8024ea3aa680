import {featureFilter, type LayerSpecification} from '@maplibre/maplibre-gl-style-spec';
import {createCanvas, type SKRSContext2D} from '@napi-rs/canvas';
import {memoize} from '../memoize';
import {drawNames, TILE_WIDTH} from './rasterNames';
import {createStyle} from './style';
import {createStyleReader} from './styleReader';
import {EXTENT, layersOf, ZOOMS, type Layers} from './vectorTile';

/** A map tile as a PNG, drawn with the same style as the vector map. */
export const rasterTile = async (z: number, x: number, y: number) => {
  const zoom = z - 1;
  const source = Math.min(ZOOMS.max, Math.max(0, zoom));
  const depth = z - source;
  const column = x >> depth;
  const row = y >> depth;
  const layers = content(source, column, row);

  const canvas = createCanvas(TILE_WIDTH, TILE_WIDTH);
  const context = canvas.getContext('2d');
  context.save();
  context.translate(((column << depth) - x) * TILE_WIDTH, ((row << depth) - y) * TILE_WIDTH);
  for (const layer of style.layers) drawLayer(context, layer, layers, zoom, 2 ** depth);
  context.restore();
  drawNames(context, style, {z, x, y});
  return canvas.encode('png');
};

const style = createStyle('');
/** Cached, because the four raster tiles of a vector tile are mostly requested together. */
const content = memoize(16, (z: number, x: number, y: number) => layersOf({z, x, y}));

const drawLayer = (
  context: SKRSContext2D,
  layer: LayerSpecification,
  layers: Layers,
  zoom: number,
  tilesPerSide: number,
) => {
  if (zoom < (layer.minzoom ?? 0) || zoom >= (layer.maxzoom ?? Infinity)) return;
  const read = createStyleReader(layer, zoom);
  if (layer.type === 'background') {
    context.fillStyle = String(read('background-color'));
    context.fillRect(0, 0, tilesPerSide * TILE_WIDTH, tilesPerSide * TILE_WIDTH);
  }
  if (layer.type !== 'fill' && layer.type !== 'line') return;

  const {filter} = featureFilter(layer.filter, 'filter');
  const scale = (tilesPerSide * TILE_WIDTH) / EXTENT;
  context.lineCap = context.lineJoin = 'round';
  for (const {type, tags, geometry} of layers[layer['source-layer'] ?? '']?.features ?? []) {
    const feature = {type, properties: tags ?? {}};
    if (type === 1 || !filter({zoom}, feature)) continue;
    trace(context, geometry, scale);
    if (layer.type === 'fill') {
      context.fillStyle = String(read('fill-color', feature));
      context.fill('evenodd');
    } else {
      context.strokeStyle = String(read('line-color', feature));
      context.lineWidth = Number(read('line-width', feature));
      context.stroke();
    }
  }
};

const trace = (context: SKRSContext2D, lines: [number, number][][], scale: number) => {
  context.beginPath();
  for (const line of lines) {
    line.forEach(([x, y], n) =>
      n ? context.lineTo(x * scale, y * scale) : context.moveTo(x * scale, y * scale),
    );
  }
};
