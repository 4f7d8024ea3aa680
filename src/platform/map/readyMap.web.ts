import {createContext, use} from 'react';
import type {GlMap, Library} from './library';
import type {MapShapesProps} from './types';

export type ReadyMap = {
  map: GlMap;
  library: Library;
  /** The press handler of each layer, by the layer's id. */
  pressHandlers: Map<string, NonNullable<MapShapesProps['onPress']>>;
};

/** `MapView` renders its children only when sources and layers can be added to this map. */
export const ReadyMapContext = createContext<ReadyMap | undefined>(undefined);
export const useReadyMap = () => use(ReadyMapContext)!;
