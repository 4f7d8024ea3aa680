import type {StyleSpecification} from '@maplibre/maplibre-gl-style-spec';
import {createStyle} from './style';

/** The normal map in the colours of a satellite image: invented roads and woods have no photos. */
export const createSatelliteStyle = (...from: Parameters<typeof createStyle>): StyleSpecification =>
  JSON.parse(JSON.stringify(createStyle(...from)).replace(/#[0-9a-f]{6}/g, (c) => colors[c] ?? c));

const colors: Record<string, string> = {
  // Water, land, woods and towns.
  '#bfe0e8': '#1d3f4f',
  '#f7f5ef': '#6a7850',
  '#dcebcf': '#3f5636',
  '#ece7de': '#8e8a78',
  // Roads and their edges.
  '#ffffff': '#343b30',
  '#e6e1d6': '#7d8068',
  '#fff3cf': '#e9dca6',
  '#e6d19a': '#4a4c38',
  '#ffe0ad': '#f6c877',
  '#eec07c': '#4a4c38',
  // Borders.
  '#e6e1ee': '#5d6a4a',
  '#aa9dbd': '#e5dff0',
  // Names.
  '#3c5457': '#ffffff',
  '#7f9496': '#dfe6d8',
};
