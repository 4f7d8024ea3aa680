import {useEffect, useRef, type RefObject} from 'react';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_ANDROID} from '@/core/platformFlags';
import type {Bounds, MapHandle} from '@/platform/map/types';
import {toCamera} from './camera';
import {USER_ZOOM_LEVEL} from '../geometry';
import {useFitToCoordinates, useZoomToCoordinate} from '../MapContext';
import {MapMode, type Coordinate, type EdgePadding} from '../mapState';
import {useUserPosition} from '../position';

type Map = RefObject<MapHandle | null>;

/** Duration of an animated camera move, in milliseconds. */
const ANIMATION_MS = 400;
/** On Android, a map needs a moment before it accepts a new camera position. */
const CAMERA_DELAY_MS = IS_ANDROID ? 100 : 0;
const CENTRE_ON_USER_DELAY_MS = 300;

/** Moves the map as the state asks it to: once for every request, when the map is ready. */
export function useCameraRequests(map: Map, isReady: boolean, edgePadding: EdgePadding) {
  const {zoomToCoordinate} = useZoomToCoordinate();
  const {fitToCoordinates} = useFitToCoordinates();
  const {top: topInset} = useSafeAreaInsets();
  const {top, right, bottom, left} = edgePadding;

  useEffect(() => {
    if (!isReady || !zoomToCoordinate) return;
    const {coordinate, zoomLevel, animated} = zoomToCoordinate;
    return runAfterDelay(CAMERA_DELAY_MS, () =>
      map.current?.moveTo(toCamera(coordinate, zoomLevel), animated ? ANIMATION_MS : 0),
    );
  }, [map, isReady, zoomToCoordinate, topInset]);

  useEffect(() => {
    if (!isReady || !fitToCoordinates?.coordinates.length) return;
    const {coordinates, edgePadding: own, animated} = fitToCoordinates;
    return runAfterDelay(CAMERA_DELAY_MS, () =>
      map.current?.fitBounds(boundsAround(coordinates), {
        padding: own ?? {top, right, bottom, left},
        ms: animated ? ANIMATION_MS : 0,
      }),
    );
  }, [map, isReady, fitToCoordinates, top, right, bottom, left]);
}

/** On Android, centres the map on the traveller once, unless a screen has moved it elsewhere. */
export function useCentreOnUser(map: Map, isReady: boolean, mapMode: MapMode) {
  const {position} = useUserPosition();
  const {zoomToCoordinate} = useZoomToCoordinate();
  const {fitToCoordinates} = useFitToCoordinates();
  const hasCameraRequest = !!zoomToCoordinate || !!fitToCoordinates?.coordinates.length;
  const wasCentred = useRef(false);
  useEffect(() => {
    const shouldCentre = IS_ANDROID && mapMode === MapMode.LOCATION && !hasCameraRequest;
    if (!shouldCentre || !isReady || !position || wasCentred.current) return;
    wasCentred.current = true;
    return runAfterDelay(CENTRE_ON_USER_DELAY_MS, () =>
      map.current?.moveTo(toCamera(position, USER_ZOOM_LEVEL), ANIMATION_MS),
    );
  }, [map, isReady, position, mapMode, hasCameraRequest]);
}

const runAfterDelay = (delay: number, action: () => void) => {
  const timer = setTimeout(action, delay);
  return () => clearTimeout(timer);
};

const boundsAround = (coordinates: readonly Coordinate[]): Bounds => {
  const [south, north] = getRange(coordinates.map(({latitude}) => latitude));
  const [west, east] = getRange(coordinates.map(({longitude}) => longitude));
  return [west, south, east, north];
};

/** The smallest box, in degrees. Closer up, the map around a single place would be empty. */
const MIN_BOX_SIZE = 0.02;

const getRange = (values: readonly number[]) => {
  const [first, last] = [Math.min(...values), Math.max(...values)];
  const missing = Math.max(0, MIN_BOX_SIZE - (last - first)) / 2;
  return [first - missing, last + missing];
};
