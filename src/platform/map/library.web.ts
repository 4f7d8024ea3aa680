import type {Map as GlMap} from 'maplibre-gl';

export type Library = typeof import('maplibre-gl');
export type {GlMap};

let loading: Promise<Library> | undefined;

/** The map is most of the app's code, so it is fetched beside the rest, and again after a failure. */
export const loadLibrary = () => {
  loading ??= import('maplibre-gl').then(
    (module) => ('default' in module ? (module.default as Library) : module),
    (error) => {
      loading = undefined;
      throw error;
    },
  );
  return loading;
};
