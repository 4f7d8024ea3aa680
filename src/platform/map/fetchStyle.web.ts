import type {StyleSpecification} from 'maplibre-gl';
import type {MapViewProps} from './types';

const cache = new Map<string, Promise<StyleSpecification>>();

/**
 * Fetches each style once, and again after a failure. The map library could fetch it too, but only
 * after the library has loaded, and it reports a missing style in the same way as a missing tile.
 */
export const fetchStyle = async (style: MapViewProps['style']): Promise<StyleSpecification> => {
  if (typeof style !== 'string') return style;
  const fetching = cache.get(style) ?? fetchJson(style);
  cache.set(style, fetching);
  try {
    return await fetching;
  } catch (error) {
    cache.delete(style);
    throw error;
  }
};

const fetchJson = async (url: string) => {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The map style could not be loaded: ${response.status}`);
  return response.json();
};
