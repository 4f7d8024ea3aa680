import {useEffect, useMemo} from 'react';
import {StatusBar, View} from 'react-native';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {Routes} from '@/core/navigation/routes';
import {decodePolyline} from '@/map/decodePolyline';
import {FillingMap} from '@/map/FillingMap';
import {MapProvider, useMapStore} from '@/map/MapContext';
import {MapMode, type MarkerItem} from '@/map/mapState';
import {CustomNavBackButton} from '@/ui/headers';
import {H3} from '@/ui/text/H3';
import type {SightMarker} from './markers';
import {RoutesWaypointsView} from './RoutesWaypointsView';
import {SightPreview} from './SightPreview';

declare module '@/core/screens' {
  interface RouteParams {
    fullscreenMapScreen: Params;
  }
}

type Params = {
  /** Already translated. */
  title: string;
  markers: readonly MarkerItem[];
  /** The markers that can be selected. */
  sights: readonly SightMarker[];
  /** Encoded lines, one for each day. */
  polylines?: readonly {polyline: string}[];
};

/** The full-screen map of a route, a day or a sight. */
export function RouteSightsFullScreenMap() {
  const {params} = useRoute<RouteProp<Routes, 'fullscreenMapScreen'>>();
  return (
    <View className="flex-1 bg-white">
      <StatusBar barStyle="dark-content" />
      <Header title={params.title} />
      <MapProvider>
        <RouteFullScreenMapView {...params} />
      </MapProvider>
    </View>
  );
}

function Header({title}: {title: string}) {
  const {top} = useSafeAreaInsets();
  const {goBack} = useNavigation();
  return (
    <View className="flex-row items-center gap-2 px-4" style={{height: 80 + top, paddingTop: top}}>
      <CustomNavBackButton type="arrow" onPress={goBack} />
      <H3 isLocalized numberOfLines={1} className="flex-1 text-center">
        {title}
      </H3>
      {/* Keeps the title in the middle. */}
      <View className="w-11" />
    </View>
  );
}

function RouteFullScreenMapView({polylines, markers, sights}: Params) {
  const map = useMapStore();
  const lines = useMemo(() => polylines?.map(({polyline}) => polyline), [polylines]);
  useEffect(() => {
    const coordinates = [...markers, ...(lines ?? []).flatMap(decodePolyline)];
    map.setState({markers, fitToCoordinates: {coordinates, animated: false}});
  }, [map, markers, lines]);
  return (
    <View className="flex-1">
      <FillingMap edgePadding={edgePadding} mapMode={MapMode.ROUTE}>
        <RoutesWaypointsView polylines={lines} />
      </FillingMap>
      <SightPreview sights={sights} />
    </View>
  );
}

// `top` includes the height of the pins, which are drawn above their position.
const edgePadding = {top: 20 + 48, right: 20, bottom: 20, left: 20};
