import {authGuard, withGuards} from '@/core/navigation/guards';
import {SCREENS} from '@/core/screens';
import {MapProvider} from '@/map/MapContext';
import {TripPlannerDetailView} from './TripPlannerDetailView';

/** Where to stay between the two ends of a trip. For travellers with an account. */
export const TripPlannerDetailPage = withGuards(authGuard({name: SCREENS.tripPlannerRoot}))(() => (
  <MapProvider>
    <TripPlannerDetailView />
  </MapProvider>
));
