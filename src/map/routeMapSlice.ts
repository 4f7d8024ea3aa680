// No screen uses this file yet. The state of a map is in `MapContext`.

import {createActions, type ActionOf} from '@/core/store/actions';
import {createDraftReducer} from '@/core/store/draftReducer';
import {useBoundDispatch} from '@/core/store/hooks';
import type {Coordinate, MarkerId} from './mapState';

/** A list of points, or a line in the encoded polyline format. */
type Polyline = readonly Coordinate[] | string;

type RouteMarker = Coordinate & {
  id: MarkerId;
  type?: string;
  handleCustomPress?: () => void;
  isClaimed?: boolean;
};

type MapSlice = {
  markers: readonly RouteMarker[];
  polylines: readonly Polyline[];
  selectedMarkerId?: MarkerId;
};

export const Actions = createActions('map', {
  setCurrentPolylines: (polylines: readonly Polyline[]) => ({polylines}),
  /** For sites, `poiType` replaces `type`. */
  setCurrentMarkers: (markers: readonly (RouteMarker & {poiType?: string})[]) => ({markers}),
  setSelectedMarkerId: (markerId?: MarkerId) => ({markerId}),
  focusOnCoordinates: (coordinates: readonly Coordinate[]) => ({coordinates}),
});

export const reducer = createDraftReducer<MapSlice>(
  'map',
  {
    [String(Actions.setCurrentPolylines)]: (
      state,
      {polylines}: ActionOf<typeof Actions.setCurrentPolylines>,
    ) => ({...state, polylines}),
    [String(Actions.setCurrentMarkers)]: (
      state,
      {markers}: ActionOf<typeof Actions.setCurrentMarkers>,
    ) => ({
      ...state,
      markers: markers.map(
        ({id, latitude, longitude, type, poiType, handleCustomPress, isClaimed}) => ({
          id,
          latitude,
          longitude,
          type: poiType || type,
          handleCustomPress,
          isClaimed,
        }),
      ),
    }),
    [String(Actions.setSelectedMarkerId)]: (
      state,
      {markerId}: ActionOf<typeof Actions.setSelectedMarkerId>,
    ) => ({...state, selectedMarkerId: markerId}),
  },
  {markers: [], polylines: []},
);

export const useSetCurrentPolylines = () => useBoundDispatch(Actions.setCurrentPolylines);
/** @unused */
export const useSetCurrentMarkers = () => useBoundDispatch(Actions.setCurrentMarkers);
/** @unused */
export const useSetSelectedMarkerId = () => useBoundDispatch(Actions.setSelectedMarkerId);
/** @unused */
export const useFocusOnCoordinates = () => useBoundDispatch(Actions.focusOnCoordinates);
