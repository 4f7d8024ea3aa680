import {useEffect, useLayoutEffect} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useNumberParam} from '@/core/navigation/useNumberParam';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {usePoiById} from '@/locations/records/pois';
import {RetryNotice} from '@/ui/RetryNotice';
import {FillingMap} from './FillingMap';
import {MapProvider, useMapRegion, useMapStore} from './MapContext';
import {MapMode, MapStyle} from './mapState';
import {useOfflineTileUrls} from './useOfflineTileUrls';

declare module '@/core/screens' {
  interface RouteParams {
    showOnMapScreen: {poiId: number};
  }
}

/** Shows one site close up on a satellite map. */
export const ShowOnMapScreen = () => (
  <MapProvider>
    <ShowOnMapView />
  </MapProvider>
);

function ShowOnMapView() {
  useMapStyleForNetworkMode();
  const {isLoading, error, retry} = useShowSite();
  const {region} = useMapRegion();
  const offlineTileUrls = useOfflineTileUrls(region);
  if (error) {
    return (
      <View className="flex-1 bg-white">
        <RetryNotice onRetry={retry} />
      </View>
    );
  }
  return (
    <>
      <FillingMap
        mapMode={MapMode.SHOWONMAP}
        edgePadding={padding}
        offlineTileUrls={offlineTileUrls}
      />
      {isLoading && (
        <ActivityIndicator
          size="large"
          color="white"
          className="pointer-events-none absolute inset-0"
        />
      )}
    </>
  );
}

/** No padding at the bottom: nothing covers the attribution there. */
const padding = {top: 40, right: 20, bottom: 0, left: 20};
const SITE_ZOOM_LEVEL = 18;

function useMapStyleForNetworkMode() {
  const map = useMapStore();
  const isOffline = useIsOffline();
  useEffect(() => {
    map.setState({mapStyle: isOffline ? MapStyle.STANDARD : MapStyle.SATELLITE});
  }, [map, isOffline]);
}

function useShowSite() {
  const map = useMapStore();
  const navigation = useNavigation();
  const poiId = useNumberParam('poiId');
  const [poi, isLoading, error, retry] = usePoiById(poiId);
  useLayoutEffect(() => {
    navigation.setOptions({title: poi?.name ?? ''});
  }, [navigation, poi]);
  useEffect(() => {
    if (!poi?.location) return;
    const {lat: latitude, lon: longitude} = poi.location;
    map.setState({
      markers: [{id: `poi-${poiId}`, latitude, longitude, type: poi.type}],
      zoomToCoordinate: {coordinate: {latitude, longitude}, zoomLevel: SITE_ZOOM_LEVEL},
    });
  }, [map, poi, poiId]);
  return {isLoading, error, retry};
}
