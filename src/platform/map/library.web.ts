import type {Map as GlMap} from 'maplibre-gl';

export type Library = typeof import('./engine');
export type {GlMap};

let loading: Promise<Library> | undefined;

/** Loaded separately, because it is very large. After a failure the next call tries again. */
export const loadLibrary = () => {
  loading ??= import('./engine').catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
};
