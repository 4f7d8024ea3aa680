import {useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {getZoomlevel} from '@/map/geometry';
import {MapProvider} from '@/map/MapContext';
import {ChooseOnMapView} from './map/chooseOnMap/ChooseOnMapView';

/** The traveller moves the map under a pin until it stands where the journey should lead. */
export function ChooseOnMapScreen() {
  const {params} = useRoute<RouteProp<Routes, 'chooseOnMapScreen'>>();
  return (
    <MapProvider initial={{zoomToCoordinate: toStart(params)}}>
      <ChooseOnMapView />
    </MapProvider>
  );
}

/** Around the stop at which there is something to do. Journeys as a whole are shown by their own pins. */
const toStart = ({lat, lon}: Routes['chooseOnMapScreen'] = {}) =>
  lat === undefined || lon === undefined
    ? undefined
    : {coordinate: {latitude: lat, longitude: lon}, zoomLevel: getZoomlevel('city')};
