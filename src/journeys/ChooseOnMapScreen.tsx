import {MapProvider} from '@/map/MapContext';
import {ChooseOnMapView} from './map/chooseOnMap/ChooseOnMapView';

/** The traveller moves the map under a pin until it stands where the journey should lead. */
export const ChooseOnMapScreen = () => (
  <MapProvider>
    <ChooseOnMapView />
  </MapProvider>
);
