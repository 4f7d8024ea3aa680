import {useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {getZoomlevel} from '@/map/geometry';
import {MapProvider} from '@/map/MapContext';
import {ChooseOnMapView} from './map/chooseOnMap/ChooseOnMapView';

/** The user moves the map under a fixed pin to choose a place. */
export function ChooseOnMapScreen() {
  const {params} = useRoute<RouteProp<Routes, 'chooseOnMapScreen'>>();
  return (
    <MapProvider initial={{zoomToCoordinate: toInitialZoom(params)}}>
      <ChooseOnMapView />
    </MapProvider>
  );
}

/** For an activity, the map starts at its stop. For new stops, see `CurrentJourneyOverlay`. */
const toInitialZoom = ({lat, lon}: Routes['chooseOnMapScreen'] = {}) =>
  lat === undefined || lon === undefined
    ? undefined
    : {coordinate: {latitude: lat, longitude: lon}, zoomLevel: getZoomlevel('city')};
