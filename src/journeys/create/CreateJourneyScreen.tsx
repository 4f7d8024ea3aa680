import {useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {MapProvider} from '@/map/MapContext';
import {CreateJourneyRouteView} from './CreateJourneyRouteView';

/** The first step of a new journey: picking its stops on a map. */
export function CreateJourneyScreen() {
  const {params} = useRoute<RouteProp<Routes, 'createJourneyScreen'>>();
  return (
    <MapProvider>
      <CreateJourneyRouteView params={params} />
    </MapProvider>
  );
}
