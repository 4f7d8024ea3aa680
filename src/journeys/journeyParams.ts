import type {RouteOptions} from '@/api/apiV2/types.gen';
import type {LatLng} from '@/api/search/types.gen';
import type {Coordinate, MarkerId} from '@/map/mapState';
import type {JourneyItem} from './data/journeyItem';
import type {JourneyDeeplinkParams} from './data/parseJourneyDeeplinkParams';

/** A place from another screen. Sites have a `selectedMarkerId`, map points `isChooseOnMap`. */
export type JourneyPick = {
  id?: string;
  name?: string;
  title?: string;
  subtitle?: string;
  type?: string;
  countryCode?: string;
  osmId?: string | number;
  sitecode?: string | number | null;
  location?: LatLng | null;
  selectedMarkerId?: MarkerId;
  isChooseOnMap?: boolean;
};

/** For activities, this can also be only a position that the map should show. */
export type ActivityPick = JourneyPick & {lat?: string | number; lon?: string | number};

declare module '@/core/screens' {
  interface RouteParams {
    journeysOverviewScreen: ({tab?: string} & JourneyDeeplinkParams) | undefined;
    journeyDetailsScreen: {
      /** Takes precedence over `username` and `slug`, which together mean the same. */
      permalink?: string;
      username?: string;
      slug?: string;
      journeyId?: string;
      editMode?: boolean;
    };
    journeyDetailsLoadingScreen: {username?: string; slug?: string} | undefined;
    journeyMapPreviewScreen: {
      /** Plain text, not a message id. */
      title: string;
      journeyItems: readonly JourneyItem[];
      /** The stored route; null when the journey has none. */
      routeCoordinates: readonly Coordinate[] | null;
      routeOptions?: RouteOptions;
      focusedJourneyItemId?: string;
      /** A place that isn't one of the stops, such as an activity. */
      highlightedLocation?: JourneyItem;
    };
    createJourneyScreen:
      | {
          data?: JourneyPick;
          routeOptions?: RouteOptions;
          searchPlaceholder?: string;
          /** Adds the picked place at once, without showing its card first. */
          autoAdd?: boolean;
        }
      | undefined;
    createJourneyDetailsScreen: {
      journeyItems: readonly JourneyItem[];
      distanceKm?: number;
      durationMinutes?: number;
      routeOptions: RouteOptions;
    };
    journeyRouteOptionsScreen: {
      routeOptions: RouteOptions;
      source?: 'createJourney' | 'editJourneyDestinations';
    };
    editJourneyScreen: {journeyId: string};
    editJourneyDestinationsScreen: {
      journeyId?: string;
      data?: JourneyPick;
      routeOptions?: RouteOptions;
      searchPlaceholder?: string;
      autoAdd?: boolean;
      /** The stop that the picked place replaces. */
      overnightStayDestinationId?: string;
    };
    editJourneyActivityScreen: {
      journeyId: string;
      destinationId: string;
      data?: ActivityPick;
      searchPlaceholder?: string;
    };
  }
}
