import type {Map as GlMap} from 'maplibre-gl';

export type Library = typeof import('./engine');
export type {GlMap};

let loading: Promise<Library> | undefined;

/** The map is most of the app's code, so it is fetched beside the rest, and again after a failure. */
export const loadLibrary = () => {
  loading ??= import('./engine').catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
};
