import {useCallback, useMemo, useState} from 'react';
import {View} from 'react-native';
import {useFocusEffect, useNavigation} from '@react-navigation/native';
import type Animated from 'react-native-reanimated';
import {useAnimatedRef} from 'react-native-reanimated';
import type {CamperRouteSight} from '@/api/apiV1/types.gen';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {ZOOM_LEVEL} from '@/core/zoomLevels';
import {MapProvider, useMapStore} from '@/map/MapContext';
import {pickCoordinate} from '@/map/geometry';
import {SingleViewSlider} from '@/ui/media/SingleViewSlider';
import {toSightMarkers, type SightMarker} from '../map/markers';
import {RouteMapCard} from '../page/RouteMapCard';
import {RoutePage} from '../page/RoutePage';
import {StayInAreaSeaction} from '../rows/StayInAreaSeaction';
import {SightAbout} from './SightAbout';
import {SightContactList} from './SightContactList';

declare module '@/core/screens' {
  interface RouteParams {
    sightDetailScreen: {sight: CamperRouteSight};
  }
}

export function SightDetailScreen() {
  const sightParam = useNavigationParam<CamperRouteSight>('sight');
  const [sight] = useState(sightParam);
  return <MapProvider>{sight && <SightDetailScreenView sight={sight} />}</MapProvider>;
}

function SightDetailScreenView({sight}: {sight: CamperRouteSight}) {
  const {goBack, navigate} = useNavigation();
  const scroll = useAnimatedRef<Animated.ScrollView>();
  // Undefined if the sight's position is unknown.
  const [marker] = useMemo(() => toSightMarkers([sight]), [sight]);
  const {title, photos = [], contactDetails} = sight;
  return (
    <RoutePage title={title} scroll={scroll}>
      <SingleViewSlider
        photos={photos}
        emptyText="locationhero.body"
        onBack={goBack}
        firstPositionView={marker && <SightMap title={title} marker={marker} />}
        onHandlePressImage={(_, initialIndex) =>
          navigate(NAVIGATORS.app, {
            screen: SCREENS.imageCarousel,
            params: {title, images: photos, initialIndex},
          })
        }
      />
      <SightAbout sight={sight} />
      <SightContactList
        lat={marker?.latitude}
        lon={marker?.longitude}
        phoneNumber={contactDetails?.phoneNumber}
        website={contactDetails?.website}
      />
      {marker && (
        <View className="-mx-3 mt-2">
          <StayInAreaSeaction {...pickCoordinate(marker)} />
        </View>
      )}
    </RoutePage>
  );
}

function SightMap({title, marker}: {title: string; marker: SightMarker}) {
  const map = useMapStore();
  const {navigate} = useNavigation();
  const markers = useMemo(() => [marker], [marker]);
  useFocusEffect(
    useCallback(() => {
      const coordinate = pickCoordinate(marker);
      map.setState({markers, zoomToCoordinate: {coordinate, zoomLevel: ZOOM_LEVEL.poi}});
    }, [map, marker, markers]),
  );
  return (
    <RouteMapCard
      edgePadding={edgePadding}
      onPress={() => navigate('fullscreenMapScreen', {title, markers, sights: markers})}
    />
  );
}

const edgePadding = {top: 60, right: 20, bottom: 20, left: 20};
