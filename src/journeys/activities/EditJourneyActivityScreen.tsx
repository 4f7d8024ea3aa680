import {useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {MapProvider} from '@/map/MapContext';
import {EditJourneyActivityView} from './EditJourneyActivityView';

export function EditJourneyActivityScreen() {
  const {params} = useRoute<RouteProp<Routes, 'editJourneyActivityScreen'>>();
  return (
    <MapProvider>
      <EditJourneyActivityView {...params} />
    </MapProvider>
  );
}
