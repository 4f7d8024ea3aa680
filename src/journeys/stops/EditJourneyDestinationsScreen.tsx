import {useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {MapProvider} from '@/map/MapContext';
import {EditJourneyDestinationsView} from './EditJourneyDestinationsView';

export function EditJourneyDestinationsScreen() {
  const {params} = useRoute<RouteProp<Routes, 'editJourneyDestinationsScreen'>>();
  const {routeOptions, ...others} = params;
  return (
    <MapProvider>
      <EditJourneyDestinationsView {...others} routeOptionsFromParams={routeOptions} />
    </MapProvider>
  );
}
