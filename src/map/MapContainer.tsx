import {useEffect, useRef, useState, type ReactNode} from 'react';
import {useWindowDimensions} from 'react-native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {MapHandle} from '@/platform/map/types';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useMapStore, useMapStyle} from './MapContext';
import {MapMode, type Coordinate, type EdgePadding} from './mapState';
import {MapView} from './view/MapView';
import {markFirstMap} from './firstMap';
import type {Bubble, PinPress} from './markers/types';
import {useUserLocationPermission} from './position';
import {useBaseMapOnline} from './view/useBaseMapOnline';
import {useCameraRequests, useCentreOnUser} from './view/useCameraRequests';

export type MapContainerProps = {
  /** What controls cover: the camera and the credit line keep clear of it. */
  edgePadding: EdgePadding;
  /** Without them the map is as large as the window. */
  width?: number;
  height?: number;
  mapMode?: MapMode;
  /** A picture of a map: whatever lies around it gets the touches. */
  touchDisabled?: boolean;
  /** Called after the selection was cleared. */
  onMapLongPress?: (at: Coordinate) => void;
  /** Addresses of downloaded tiles; with them the map has no base map. */
  offlineTileUrls?: readonly string[];
  /** Drawn in the map: `MapMarker`, and the parts of `platform/map`. */
  children?: ReactNode;
};

const PERMISSION_DELAY = 1000;
const CLOSEST = 22;

/** The map of every screen. Stands inside the screen's `MapProvider`. */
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
  const presses = usePresses(mapMode);
  useCameraRequests(map, isReady, edgePadding);
  useCentreOnUser(map, isReady, mapMode);
  useAskForPosition();
  useBaseMapOnline();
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
        markFirstMap();
      })}
      onLongPress={useStableCallback((at) => {
        presses.onDeselect();
        onMapLongPress?.(at);
      })}
      {...presses}
    >
      {children}
    </MapView>
  );
}

/** What fingers do to the map's state. Nothing is drawn for it here. */
function usePresses(mapMode: MapMode) {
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
        zoomLevel: Math.min(zoomLevel + 1, CLOSEST),
        animated: true,
      });
    }),
    onDeselect: useStableCallback(() => store.setState({selectedMarkerId: undefined})),
    onPanDrag: useStableCallback(() => store.setState({userInteracted: true})),
  };
}

/** The map comes first: the question waits until the traveller has seen what it is for. */
function useAskForPosition() {
  const {doRequestPermission} = useUserLocationPermission();
  useEffect(() => {
    const timer = setTimeout(() => void doRequestPermission(), PERMISSION_DELAY);
    return () => clearTimeout(timer);
  }, [doRequestPermission]);
}
