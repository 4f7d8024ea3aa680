import type {RouteOptions} from '@/api/apiV2/types.gen';
import type {LatLng} from '@/api/search/types.gen';
import type {Coordinate, MarkerId} from '@/map/mapState';
import type {JourneyItem} from './data/journeyItem';
import type {JourneyDeeplinkParams} from './data/parseJourneyDeeplinkParams';

/** What was picked elsewhere: a site has a `selectedMarkerId`, a point of the map `isChooseOnMap`. */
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

/** For activities also a bare position to look at. */
export type ActivityPick = JourneyPick & {lat?: string | number; lon?: string | number};

declare module '@/core/screens' {
  interface RouteParams {
    journeysOverviewScreen: ({tab?: string} & JourneyDeeplinkParams) | undefined;
    journeyDetailsScreen: {
      /** Wins over `username` and `slug`, which together say the same. */
      permalink?: string;
      username?: string;
      slug?: string;
      journeyId?: string;
      editMode?: boolean;
    };
    journeyDetailsLoadingScreen: {username?: string; slug?: string} | undefined;
    journeyMapPreviewScreen: {
      /** A finished text. */
      title: string;
      journeyItems: readonly JourneyItem[];
      /** The stored route; null when the journey has none. */
      routeCoordinates: readonly Coordinate[] | null;
      routeOptions?: RouteOptions;
      focusedJourneyItemId?: string;
      /** A place beside the journey's points. */
      highlightedLocation?: JourneyItem;
    };
    createJourneyScreen:
      | {
          data?: JourneyPick;
          routeOptions?: RouteOptions;
          searchPlaceholder?: string;
          /** Adds what was picked without asking. */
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
      /** The stop whose place is taken by what is picked. */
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
