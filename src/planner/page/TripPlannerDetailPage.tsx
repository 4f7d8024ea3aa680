import {authGuard, withGuards} from '@/core/navigation/guards';
import {SCREENS} from '@/core/screens';
import {MapProvider} from '@/map/MapContext';
import {TripPlannerDetailView} from './TripPlannerDetailView';

/** The page with the sites along a trip. It needs an account. */
export const TripPlannerDetailPage = withGuards(authGuard({name: SCREENS.tripPlannerRoot}))(() => (
  <MapProvider>
    <TripPlannerDetailView />
  </MapProvider>
));
