import type {CamperRouteDay, CamperRouteSight} from '@/api/apiV1/types.gen';
import type {MarkerItem} from '@/map/mapState';
import type {SightMarker} from './map/markers';
import type {RouteId} from './routesSlice';

declare module '@/core/screens' {
  interface RouteParams {
    dayDetailScreen: {day: CamperRouteDay; routeId: RouteId};
    sightDetailScreen: {sight: CamperRouteSight};
    fullscreenMapScreen: {
      /** Already translated. */
      title: string;
      markers: readonly MarkerItem[];
      /** The markers that can be selected. */
      sights: readonly SightMarker[];
      /** Encoded lines, one for each day. */
      polylines?: readonly {polyline: string}[];
    };
    routeDetailsLoadingScreen: {routeId: string};
  }
}
