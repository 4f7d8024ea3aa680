import type {StyleSpecification} from 'maplibre-gl';
import type {MapViewProps} from './types';

const known = new Map<string, Promise<StyleSpecification>>();

/**
 * Once for each address, and again after a failure. Not left to the library, which neither starts
 * before it is there nor tells a failure from a missing tile.
 */
export const fetchStyle = async (style: MapViewProps['style']): Promise<StyleSpecification> => {
  if (typeof style !== 'string') return style;
  const fetching = known.get(style) ?? fetchJson(style);
  known.set(style, fetching);
  try {
    return await fetching;
  } catch (error) {
    known.delete(style);
    throw error;
  }
};

const fetchJson = async (address: string) => {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The style of the map was answered with ${answer.status}.`);
  return answer.json();
};
