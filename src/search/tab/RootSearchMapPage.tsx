import {useContext, useEffect, useRef, useState} from 'react';
import {StatusBar, useWindowDimensions, View} from 'react-native';
import {BottomTabBarHeightContext} from '@react-navigation/bottom-tabs';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {IS_ANDROID} from '@/core/platformFlags';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {CARD_HEIGHT} from '@/map/CardOverMap';
import {USER_ZOOM_LEVEL} from '@/map/geometry';
import {LocationCardPreview} from '@/map/LocationCardPreview';
import {MapContainer} from '@/map/MapContainer';
import {useMapRegion, useMapStore, useSelectedMarker} from '@/map/MapContext';
import {useUserLocationPermission, useUserPosition} from '@/map/position';
import {Permissions} from '@/map/positionSlice';
import {useLivePosition} from '@/map/useLivePosition';
import {useOfflineTileUrls} from '@/map/useOfflineTileUrls';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {testProperties} from '@/ui/testProperties';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {ResultFiltersProvider} from '../ResultFiltersProvider';
import type {PickedItem, SearchPageParams} from '../searchPageParams';
import {MapButtons} from './MapButtons';
import {ResultPins} from './ResultPins';
import {SearchVisualType} from './SearchContext';
import {SearchFilterBar} from './SearchFilterBar';

type Props = {
  params: SearchPageParams;
  /** The place that the camera is still moving to. */
  cameraTarget?: PickedItem;
  showSearchVisualType: SearchVisualType;
  handleMapSwitch: () => void;
  handleSearchNavigation: (text?: string) => void;
  /** Notes that the traveller moved the map. */
  markUserInteraction: () => void;
};

/** The map of a search. It stays mounted behind the list, but without its controls. */
export function RootSearchMapPage({
  params,
  cameraTarget,
  showSearchVisualType,
  handleMapSwitch,
  handleSearchNavigation,
  markUserInteraction,
}: Props) {
  const {top} = useSafeAreaInsets();
  const [cardHeight, setCardHeight] = useState(CARD_HEIGHT);
  const isMapVisible = showSearchVisualType === SearchVisualType.Map;
  useLivePosition();
  useSelectionFromRoute(params);
  useMoveToUserOnModeChange(params, markUserInteraction);
  return (
    <View className="absolute inset-0" {...testProperties('searchMapPage')}>
      <ResultMap />
      {isMapVisible && (
        <>
          <StatusBar barStyle="dark-content" />
          <View
            className="absolute inset-x-0 top-0 h-36 bg-linear-to-b from-white/90 to-white/0"
            style={{pointerEvents: 'none'}}
          />
          <View
            className="absolute inset-x-0 top-0"
            style={[pointerEventsBoxNone, {paddingTop: top + (IS_ANDROID ? 10 : 0)}]}
          >
            <SearchFilterBar
              handleMapSwitch={handleMapSwitch}
              handleSearchNavigation={handleSearchNavigation}
              showSearchVisualType={showSearchVisualType}
              selectedLocation={cameraTarget}
            />
          </View>
          <MapButtons markUserInteraction={markUserInteraction} cardHeight={cardHeight} />
          <SelectedLocation onHeightChange={setCardHeight} />
        </>
      )}
      <ResultPins isMapVisible={isMapVisible} />
    </View>
  );
}

function ResultMap() {
  const {region} = useMapRegion();
  const height = useWindowDimensions().height - useTabBarHeight();
  const offlineTileUrls = useOfflineTileUrls(region);
  return <MapContainer edgePadding={padding} {...{height, offlineTileUrls}} />;
}

const padding = {top: 20, right: 20, bottom: 20, left: 20};

/**
 * Browsers report a tab bar height of 0 while another screen covers the map. Keeping the last
 * height avoids two resizes, and two searches, on every return.
 */
function useTabBarHeight() {
  const measured = useContext(BottomTabBarHeightContext) ?? 0;
  const [height, setHeight] = useState(measured);
  if (measured && measured !== height) setHeight(measured);
  return height;
}

function SelectedLocation({onHeightChange}: {onHeightChange: (height: number) => void}) {
  const {selectedMarkerId, setSelectedMarkerId} = useSelectedMarker();
  return (
    <ResultFiltersProvider>
      <LocationCardPreview
        poiId={selectedMarkerId}
        source={DetailPageContainerSource.map}
        closePreview={() => setSelectedMarkerId(undefined)}
        onHeightChange={onHeightChange}
      />
    </ResultFiltersProvider>
  );
}

/** A site picked in the search screen opens its card. */
function useSelectionFromRoute(params: SearchPageParams) {
  const map = useMapStore();
  const {logEvent} = useAnalytics();
  useEffect(() => {
    const {selectedMarkerId} = params;
    if (selectedMarkerId) logEvent(ANALYTICS_EVENT.POI_PREVIEW_CARD, {source: 'search'});
    map.getState().setSelectedMarkerId(selectedMarkerId || undefined);
  }, [params, map, logEvent]);
}

/**
 * Moves the map to the traveller when the network mode changes, also at the start, unless the route
 * names a place or a position.
 */
function useMoveToUserOnModeChange(params: SearchPageParams, markUserInteraction: () => void) {
  const map = useMapStore();
  const {mode} = useNetworkInfo();
  const {position} = useUserPosition();
  const lastMode = useRef(mode);
  const startPosition = useRef<typeof position>(undefined);
  useEffect(() => {
    // In browsers, the map mounts when the first mode is already known, so the mode hasn't changed.
    const isStart = lastMode.current === NetworkMode.NOT_SET || lastMode.current === mode;
    lastMode.current = mode;
    const {zoomToCoordinate, setZoomToCoordinate} = map.getState();
    // A link may have moved the map before the first mode was known.
    if (isStart && zoomToCoordinate) return;

    const {data, boundingBox, lat, lon, zoom} = params;
    if (!position || data || boundingBox || lat || lon || zoom) return;
    if (isStart) startPosition.current = position;
    else markUserInteraction();
    setZoomToCoordinate({coordinate: position, zoomLevel: USER_ZOOM_LEVEL});
    // oxlint-disable-next-line react/exhaustive-deps -- a later position or search must not move the map
  }, [mode]);

  // At the start, the map shows where the app was last used. The permission is known together with
  // the current position: the map then moves there, unless the traveller has already moved it or
  // opened a site.
  const isPositionKnown = useUserLocationPermission().permission === Permissions.GRANTED;
  useEffect(() => {
    const {userInteracted, selectedMarkerId, zoomToCoordinate, setZoomToCoordinate} =
      map.getState();
    const target = zoomToCoordinate?.coordinate;
    const isUntouched =
      !!target && target === startPosition.current && !userInteracted && !selectedMarkerId;
    if (!isPositionKnown || !position || !isUntouched) return;
    setZoomToCoordinate({coordinate: position, zoomLevel: USER_ZOOM_LEVEL});
    // oxlint-disable-next-line react/exhaustive-deps -- later positions must not move the map
  }, [isPositionKnown]);
}
