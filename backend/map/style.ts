import type {
  ExpressionSpecification,
  LayerSpecification,
  LineLayerSpecification,
  StyleSpecification,
} from '@maplibre/maplibre-gl-style-spec';
import {countries} from './countries';
import {ZOOMS} from './vectorTile';

const WATER = '#bfe0e8';
const LAND = '#f7f5ef';
const FONT = ['Radio Canada Big Medium'];

/** The map's style, in pale colours that let pins stand out. `base` is the URL of its files. */
export const createStyle = (base: string, language = 'en'): StyleSpecification => ({
  version: 8,
  name: 'Tarvio',
  glyphs: `${base}/fonts/{fontstack}/{range}.pbf`,
  sources: {
    base: {
      type: 'vector',
      tiles: [`${base}/tiles/{z}/{x}/{y}.pbf`],
      minzoom: ZOOMS.min,
      maxzoom: ZOOMS.max,
      attribution: '© OpenStreetMap contributors · Natural Earth · GeoNames',
    },
  },
  layers: [...ground, ...roads, ...borders, ...names(language)],
});

/** Widths or sizes by zoom. In between they grow exponentially, which looks even. */
const byZoom = (stops: Record<number, number | ExpressionSpecification>) => {
  const pairs = Object.entries(stops).flatMap(([zoom, value]) => [Number(zoom), value]);
  return ['interpolate', ['exponential', 1.4], ['zoom'], ...pairs] as ExpressionSpecification;
};

const fill = (id: string, color: string, hasEdge = true): LayerSpecification => ({
  id,
  type: 'fill',
  source: 'base',
  'source-layer': id,
  paint: {'fill-color': color, 'fill-antialias': hasEdge},
});

const line = (
  id: string,
  color: string,
  width: number | ExpressionSpecification,
  more: Partial<LineLayerSpecification> = {},
): LineLayerSpecification => ({
  id,
  type: 'line',
  source: 'base',
  'source-layer': id,
  layout: {'line-cap': 'round', 'line-join': 'round'},
  paint: {'line-color': color, 'line-width': width},
  ...more,
});

const streetWidth = (main: number, other: number): ExpressionSpecification => [
  'case',
  ['get', 'isMain'],
  main,
  other,
];

const ground: LayerSpecification[] = [
  // Shown until tiles are loaded. In the colour of water, land would look flooded.
  {id: 'ground', type: 'background', paint: {'background-color': LAND}},
  fill('sea', WATER, false),
  fill('land', LAND),
  fill('wood', '#dcebcf'),
  fill('town', '#ece7de'),
  line('street', '#ffffff', byZoom({12: streetWidth(0.8, 0.4), 14: streetWidth(3.2, 1.8), 17: 14})),
  fill('lake', WATER),
  line('river', WATER, byZoom({4: 0.4, 8: 0.8, 12: 3, 15: 8})),
];

interface Road {
  rank: number;
  /** The zoom from which it is drawn. */
  from: number;
  color: string;
  edge: string;
  /** By zoom. */
  widths: Record<number, number>;
}
/** The smallest roads come first, so that larger ones are drawn on top. */
const ROADS: Road[] = [
  {rank: 4, from: 10, color: '#ffffff', edge: '#e6e1d6', widths: {10: 0.6, 14: 4, 17: 14}},
  {rank: 3, from: 9, color: '#ffffff', edge: '#e6e1d6', widths: {9: 0.8, 14: 6, 17: 18}},
  {rank: 2, from: 7, color: '#fff3cf', edge: '#e6d19a', widths: {7: 0.2, 10: 1.1, 14: 7, 17: 22}},
  {rank: 1, from: 5, color: '#ffe0ad', edge: '#eec07c', widths: {5: 0.2, 10: 1.7, 14: 9, 17: 25}},
];

const road = (id: string, {rank, from}: Road, color: string, widths: Record<number, number>) =>
  line(id, color, byZoom(widths), {
    'source-layer': 'road',
    filter: ['==', ['get', 'rank'], rank],
    minzoom: from,
  });

const withEdge = (widths: Record<number, number>) =>
  Object.fromEntries(Object.entries(widths).map(([zoom, width]) => [zoom, width * 1.12 + 0.5]));

/** All edges are drawn below all roads, so that no edge crosses a road at a junction. */
const roads = [
  ...ROADS.map((kind) => road(`edge ${kind.rank}`, kind, kind.edge, withEdge(kind.widths))),
  ...ROADS.map((kind) => road(`road ${kind.rank}`, kind, kind.color, kind.widths)),
];

const borders: LayerSpecification[] = [
  line('border halo', '#e6e1ee', byZoom({4: 2, 10: 4.5}), {'source-layer': 'border'}),
  line('border', '#aa9dbd', byZoom({4: 0.8, 10: 1.6})),
];

/** Text sizes by population: that of the smallest towns, then pairs of population and size. */
const byPopulation = (smallest: number, ...more: number[]): ExpressionSpecification => [
  'step',
  ['get', 'population'],
  smallest,
  ...more,
];

const names = (language: string): LayerSpecification[] => [
  {
    id: 'place',
    type: 'symbol',
    source: 'base',
    'source-layer': 'place',
    layout: {
      'text-field': ['get', 'name'],
      'text-font': FONT,
      'text-size': byZoom({
        4: byPopulation(10.5, 1e6, 12),
        8: byPopulation(11, 5e4, 12, 2e5, 14, 1e6, 16),
        12: byPopulation(12, 1e4, 13.5, 5e4, 15.5, 2e5, 19),
      }),
      'symbol-sort-key': ['-', ['case', ['get', 'isCapital'], -5e5, 0], ['get', 'population']],
      'text-padding': 6,
      'text-max-width': 8,
      'text-line-height': 1.15,
    },
    paint: nameColors('#3c5457'),
  },
  {
    id: 'country',
    type: 'symbol',
    source: 'base',
    'source-layer': 'country',
    maxzoom: 6.5,
    layout: {
      'text-field': countryName(language),
      'text-font': FONT,
      'text-size': byZoom({3: 10.5, 6: 15}),
      'text-max-width': 7,
      'text-padding': 4,
    },
    paint: nameColors('#7f9496'),
  },
];

const nameColors = (color: string) => ({
  'text-color': color,
  'text-halo-color': '#ffffff',
  'text-halo-width': 1.5,
});

const countryName = (language: string) => {
  const name = new Intl.DisplayNames([language], {type: 'region'});
  const pairs = Object.keys(countries).flatMap((code) => [code, name.of(code)!]);
  return ['match', ['get', 'code'], ...pairs, ''] as unknown as ExpressionSpecification;
};
