import {useEffect, useRef, useState, type ReactNode} from 'react';
import {useWindowDimensions} from 'react-native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {MapHandle} from '@/platform/map/types';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useMapStore, useMapStyle} from './MapContext';
import {MapMode, type Coordinate, type EdgePadding} from './mapState';
import {MapView} from './view/MapView';
import {markFirstMapReady} from './firstMapReady';
import type {Bubble, PinPress} from './markers/types';
import {useUserLocationPermission} from './position';
import {useRestoreBaseMap} from './view/useRestoreBaseMap';
import {useCameraRequests, useCentreOnUser} from './view/useCameraRequests';

export type MapContainerProps = {
  /** The edges that controls cover. The camera and the attribution stay clear of them. */
  edgePadding: EdgePadding;
  /** Default: the size of the window. */
  width?: number;
  height?: number;
  mapMode?: MapMode;
  /** Shows a static map without gestures. Touches go to the element around it. */
  touchDisabled?: boolean;
  /** Called after the selection was cleared. */
  onMapLongPress?: (at: Coordinate) => void;
  /** URLs of downloaded tiles. If given, they replace the online base map. */
  offlineTileUrls?: readonly string[];
  /** Drawn on the map: `MapMarker`, and the components of `platform/map`. */
  children?: ReactNode;
};

const PERMISSION_DELAY_MS = 1000;
const MAX_ZOOM_LEVEL = 22;

/** The map component for all screens. Must be rendered inside a `MapProvider`. */
export function MapContainer({
  edgePadding,
  width,
  height,
  mapMode = MapMode.LOCATION,
  touchDisabled = false,
  onMapLongPress,
  offlineTileUrls,
  children,
}: MapContainerProps) {
  const map = useRef<MapHandle>(null);
  const [isReady, setIsReady] = useState(false);
  const window = useWindowDimensions();
  const {mapStyle} = useMapStyle();
  const pressHandlers = usePressHandlers(mapMode);
  useCameraRequests(map, isReady, edgePadding);
  useCentreOnUser(map, isReady, mapMode);
  useDelayedPermissionRequest();
  useRestoreBaseMap();
  return (
    <MapView
      ref={map}
      width={width ?? window.width}
      height={height ?? window.height}
      edgePadding={edgePadding}
      touchDisabled={touchDisabled}
      mapStyle={mapStyle}
      offlineTileUrls={offlineTileUrls}
      onReady={useStableCallback(() => {
        setIsReady(true);
        markFirstMapReady();
      })}
      onLongPress={useStableCallback((at) => {
        pressHandlers.onDeselect();
        onMapLongPress?.(at);
      })}
      {...pressHandlers}
    >
      {children}
    </MapView>
  );
}

/** Updates the map's state on presses and drags, without re-rendering the map. */
function usePressHandlers(mapMode: MapMode) {
  const store = useMapStore();
  const {logEvent} = useAnalytics();
  return {
    onPinPress: useStableCallback(({id, type = ''}: PinPress) => {
      const poiId = typeof id === 'string' && id.includes('poi') ? id : undefined;
      logEvent(ANALYTICS_EVENT.MAP_MARKER_CLICK, {markerType: type, mapMode, poiId, id});
      if (!type.startsWith('route-')) store.setState({selectedMarkerId: id});
    }),
    onClusterPress: useStableCallback(({latitude, longitude}: Bubble) => {
      const {zoomLevel, setZoomToCoordinate} = store.getState();
      if (zoomLevel === undefined) return;
      setZoomToCoordinate({
        coordinate: {latitude, longitude},
        zoomLevel: Math.min(zoomLevel + 1, MAX_ZOOM_LEVEL),
        animated: true,
      });
    }),
    onDeselect: useStableCallback(() => store.setState({selectedMarkerId: undefined})),
    onPanDrag: useStableCallback(() => store.setState({userInteracted: true})),
  };
}

/** Asks for the location permission after a delay, so that travellers see first what it is for. */
function useDelayedPermissionRequest() {
  const {doRequestPermission} = useUserLocationPermission();
  useEffect(() => {
    const timer = setTimeout(() => void doRequestPermission(), PERMISSION_DELAY_MS);
    return () => clearTimeout(timer);
  }, [doRequestPermission]);
}
