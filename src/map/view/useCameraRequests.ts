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
const GLIDE = 400;
/** On Android, a map needs a moment before it accepts a new camera position. */
const DELAY = IS_ANDROID ? 100 : 0;
const USER_DELAY = 300;

/** Moves the map as the state asks it to: once for every request, when the map is ready. */
export function useCameraRequests(map: Map, isReady: boolean, edgePadding: EdgePadding) {
  const {zoomToCoordinate} = useZoomToCoordinate();
  const {fitToCoordinates} = useFitToCoordinates();
  const {top: topInset} = useSafeAreaInsets();
  const {top, right, bottom, left} = edgePadding;

  useEffect(() => {
    if (!isReady || !zoomToCoordinate) return;
    const {coordinate, zoomLevel, animated} = zoomToCoordinate;
    return later(DELAY, () =>
      map.current?.moveTo(toCamera(coordinate, zoomLevel), animated ? GLIDE : 0),
    );
  }, [map, isReady, zoomToCoordinate, topInset]);

  useEffect(() => {
    if (!isReady || !fitToCoordinates?.coordinates.length) return;
    const {coordinates, edgePadding: own, animated} = fitToCoordinates;
    return later(DELAY, () =>
      map.current?.fitBounds(boundsAround(coordinates), {
        padding: own ?? {top, right, bottom, left},
        ms: animated ? GLIDE : 0,
      }),
    );
  }, [map, isReady, fitToCoordinates, top, right, bottom, left]);
}

/** On Android, centres the map on the traveller once, unless a screen has moved it elsewhere. */
export function useCentreOnUser(map: Map, isReady: boolean, mapMode: MapMode) {
  const {position} = useUserPosition();
  const {zoomToCoordinate} = useZoomToCoordinate();
  const {fitToCoordinates} = useFitToCoordinates();
  const isSent = !!zoomToCoordinate || !!fitToCoordinates?.coordinates.length;
  const wasCentred = useRef(false);
  useEffect(() => {
    const isWanted = IS_ANDROID && mapMode === MapMode.LOCATION && !isSent;
    if (!isWanted || !isReady || !position || wasCentred.current) return;
    wasCentred.current = true;
    return later(USER_DELAY, () => map.current?.moveTo(toCamera(position, USER_ZOOM_LEVEL), GLIDE));
  }, [map, isReady, position, mapMode, isSent]);
}

const later = (delay: number, action: () => void) => {
  const timer = setTimeout(action, delay);
  return () => clearTimeout(timer);
};

const boundsAround = (coordinates: readonly Coordinate[]): Bounds => {
  const [south, north] = spread(coordinates.map(({latitude}) => latitude));
  const [west, east] = spread(coordinates.map(({longitude}) => longitude));
  return [west, south, east, north];
};

/** The smallest box, in degrees. Closer up, the map around a single place would be empty. */
const SMALLEST = 0.02;

const spread = (values: readonly number[]) => {
  const [first, last] = [Math.min(...values), Math.max(...values)];
  const missing = Math.max(0, SMALLEST - (last - first)) / 2;
  return [first - missing, last + missing];
};
