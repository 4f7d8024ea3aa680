import {useContext, useEffect} from 'react';
import {StatusBar, useWindowDimensions, View} from 'react-native';
import {BottomTabBarHeightContext} from '@react-navigation/bottom-tabs';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_ANDROID} from '@/core/platformFlags';
import {DetailPageContainerSource} from '@/detail/detailPageSource';
import {USER_ZOOM_LEVEL} from '@/map/geometry';
import {LocationCardPreview} from '@/map/LocationCardPreview';
import {MapContainer} from '@/map/MapContainer';
import {useMapRegion, useMapStore, useSelectedMarker} from '@/map/MapContext';
import {useUserPosition} from '@/map/position';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useOfflineTileUrls} from '@/offline/useOfflineTileUrls';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {testProperties} from '@/ui/testProperties';
import {ResultFilters} from '../ResultFilters';
import {SearchFilterBar} from '../SearchFilterBar';
import {SearchVisualType} from '../SearchContext';
import type {SearchPageParams} from '../searchPageParams';
import {MapButtons} from './MapButtons';
import {ResultPins} from './ResultPins';
import {useLivePosition} from './useLivePosition';

type Props = {
  params: SearchPageParams;
  showSearchVisualType: SearchVisualType;
  handleMapSwitch: () => void;
  handleSearchNavigation: (text?: string) => void;
  /** Notes that the traveller moved the map. */
  userInteracted: () => void;
};

/** The map of a search. It stays mounted behind the list, where only the map itself is left. */
export function RootSearchMapPage({
  params,
  showSearchVisualType,
  handleMapSwitch,
  handleSearchNavigation,
  userInteracted,
}: Props) {
  const {top} = useSafeAreaInsets();
  const isMap = showSearchVisualType === SearchVisualType.Map;
  useLivePosition();
  useSelectionFromRoute(params);
  useStartAtUser(params, userInteracted);
  return (
    <View className="absolute inset-0" {...testProperties('searchMapPage')}>
      <ResultMap />
      {isMap && (
        <>
          <StatusBar barStyle="dark-content" />
          <View
            pointerEvents="none"
            className="absolute inset-x-0 top-0 h-36 bg-linear-to-b from-white/90 to-white/0"
          />
          <View
            className="absolute inset-x-0 top-0"
            pointerEvents="box-none"
            style={{paddingTop: top + (IS_ANDROID ? 10 : 0)}}
          >
            <SearchFilterBar
              handleMapSwitch={handleMapSwitch}
              handleSearchNavigation={handleSearchNavigation}
              showSearchVisualType={showSearchVisualType}
            />
          </View>
          <MapButtons userInteracted={userInteracted} />
          <SelectedLocation />
        </>
      )}
      <ResultPins isMap={isMap} />
    </View>
  );
}

function ResultMap() {
  const {region} = useMapRegion();
  // Measured by the bar and not by the page: that one grows while a screen without a bar covers it.
  const height = useWindowDimensions().height - (useContext(BottomTabBarHeightContext) ?? 0);
  const offlineTileUrls = useOfflineTileUrls(region);
  return <MapContainer edgePadding={padding} {...{height, offlineTileUrls}} />;
}

const padding = {top: 20, right: 20, bottom: 20, left: 20};

function SelectedLocation() {
  const {selectedMarkerId, setSelectedMarkerId} = useSelectedMarker();
  return (
    <ResultFilters>
      <LocationCardPreview
        poiId={selectedMarkerId}
        source={DetailPageContainerSource.map}
        closePreview={() => setSelectedMarkerId(undefined)}
      />
    </ResultFilters>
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

/** Unless the route says where, a search begins around the traveller, and anew with the network mode. */
function useStartAtUser(params: SearchPageParams, userInteracted: () => void) {
  const map = useMapStore();
  const {mode} = useNetworkInfo();
  const {position} = useUserPosition();
  useEffect(() => {
    const {boundingBox, lat, lon, zoom} = params;
    if (!position || boundingBox || lat || lon || zoom) return;
    userInteracted();
    map.getState().setZoomToCoordinate({coordinate: position, zoomLevel: USER_ZOOM_LEVEL});
    // oxlint-disable-next-line react/exhaustive-deps -- a later position or search must not move the map
  }, [mode]);
}
