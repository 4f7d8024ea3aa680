import type {CamperRouteDay, CamperRouteSight} from '@/api/apiV1/types.gen';
import type {MarkerItem} from '@/map/mapState';
import type {SightMarker} from './map/markers';
import type {RouteId} from './routesSlice';

declare module '@/core/screens' {
  interface RouteParams {
    dayDetailScreen: {day: CamperRouteDay; routeId: RouteId};
    sightDetailScreen: {sight: CamperRouteSight};
    fullscreenMapScreen: {
      /** A finished text. */
      title: string;
      markers: readonly MarkerItem[];
      /** Those of the markers that can be selected. */
      sights: readonly SightMarker[];
      /** Encoded lines, one for each day. */
      polylines?: readonly {polyline: string}[];
    };
    routeDetailsLoadingScreen: {routeId: string};
  }
}
