import {get} from '@/core/configRegistry';
import type {MapViewProps} from '@/platform/map/types';
import {LOWEST_LABEL_LAYER, MAP_BACKGROUND_COLOR, MapStyle} from '../mapState';

type Style = MapViewProps['style'];

/** The background layer. The tiles of downloaded countries are drawn directly above it. */
export const BACKGROUND_LAYER = 'ground';

/** A style without a base map, for the tiles of downloaded countries. */
const emptyStyle: Style = {
  version: 8,
  // Downloaded tiles bring no attribution.
  sources: {credit: {type: 'raster', tiles: [], attribution: '© OpenStreetMap contributors'}},
  layers: [
    {id: BACKGROUND_LAYER, type: 'background', paint: {'background-color': MAP_BACKGROUND_COLOR}},
    // Invisible. Phones never draw a line that should lie below a missing layer.
    {id: LOWEST_LABEL_LAYER, type: 'background', layout: {visibility: 'none'}},
  ],
};

/** `language` is for the names of countries. */
export const getMapStyle = (style: MapStyle, language: string): Style => {
  const url = {
    [MapStyle.STANDARD]: get('MAP_STYLE_URL'),
    [MapStyle.SATELLITE]: get('MAP_SATELLITE_STYLE_URL'),
    [MapStyle.NONE]: undefined,
  }[style];
  if (!url) return emptyStyle;
  return `${url}${url.includes('?') ? '&' : '?'}lang=${language}`;
};
