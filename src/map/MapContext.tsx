import {createContext, useContext, useState, type PropsWithChildren} from 'react';
import {createStore, useStore, type StoreApi} from 'zustand';
import {initialFields, type MapFields} from './mapState';

type FieldName = keyof MapFields;
type SetterName<Field extends FieldName> = `set${Capitalize<Field>}`;
type MapState = MapFields & {
  [Field in FieldName as SetterName<Field>]: (value: MapFields[Field]) => void;
};

const MapContext = createContext<StoreApi<MapState> | undefined>(undefined);

type Props = PropsWithChildren<{
  /** With a `region` and a `zoomLevel` the map opens there. */
  initial?: Partial<MapFields>;
}>;

/** The state of one map, for all components inside. It is lost when the provider unmounts. */
export function MapProvider({initial, children}: Props) {
  const [store] = useState(() => createMapStore(initial));
  return <MapContext value={store}>{children}</MapContext>;
}

/**
 * @unused so far. The whole state. Re-renders on every change; the hooks below only when their
 * field changes.
 */
export const useMapContext = (): MapState => useStore(useMapStore());

/** For event handlers and effects: reading the state from this store causes no re-render. */
export function useMapStore() {
  const store = useContext(MapContext);
  if (!store) throw new Error('useMapContext must be used within a MapProvider');
  return store;
}

export const useMarkers = createFieldHook('markers');
/** Clusters as the search service gives them. */
export const useClusters = createFieldHook('clusters');
export const useSelectedMarker = createFieldHook('selectedMarkerId');
export const useMapRegion = createFieldHook('region');
export const useFitToCoordinates = createFieldHook('fitToCoordinates');
/** @unused */
export const useZoomLevel = createFieldHook('zoomLevel');
export const useZoomToCoordinate = createFieldHook('zoomToCoordinate');
export const useMapStyle = createFieldHook('mapStyle');
export const useUserInteracted = createFieldHook('userInteracted');

/** A hook that gives one field with its setter, such as `markers` with `setMarkers`. */
function createFieldHook<Field extends FieldName>(field: Field) {
  const setter = getSetterName(field);
  return function useField() {
    const store = useMapStore();
    const value = useStore(store, (state) => state[field]);
    return {[field]: value, [setter]: store.getState()[setter]} as Pick<
      MapState,
      Field | SetterName<Field>
    >;
  };
}

function createMapStore(initial?: Partial<MapFields>) {
  return createStore<MapState>((set) => {
    const names = Object.keys(initialFields) as FieldName[];
    const setters = names.map((name) => [
      getSetterName(name),
      (value: unknown) => set({[name]: value}),
    ]);
    return {...initialFields, ...initial, ...Object.fromEntries(setters)};
  });
}

function getSetterName<Field extends FieldName>(field: Field) {
  return `set${field[0].toUpperCase()}${field.slice(1)}` as SetterName<Field>;
}
