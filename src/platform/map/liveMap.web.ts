import {createContext, use} from 'react';
import type {GlMap, Library} from './library';
import type {MapShapesProps} from './types';

export type LiveMap = {
  map: GlMap;
  library: Library;
  /** What to call for a press on a layer. */
  presses: Map<string, NonNullable<MapShapesProps['onPress']>>;
};

/** The map that takes sources and layers. Its children aren't drawn before there is one. */
export const LiveMapContext = createContext<LiveMap | undefined>(undefined);
export const useLiveMap = () => use(LiveMapContext)!;
