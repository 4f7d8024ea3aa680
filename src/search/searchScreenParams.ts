/** The id of the place where the traveller is. */
export const USER_LOCATION = 'user-location';

/** Where the search screen was opened. With that it knows where to bring what is picked. */
export type SearchSource =
  | 'map'
  | 'list'
  | 'triplanner_from'
  | 'triplanner_to'
  | 'journey_location'
  | 'journey_destination'
  | 'journey_activity';

export type SearchScreenParams = {
  /** What stands in the field at first. */
  searchValue?: string;
  source?: SearchSource;
  /** The end of a trip that is being chosen. It decides before `source` where the pick goes. */
  index?: 'tripStart' | 'tripEnd';
  journeyId?: string;
  /** Receives the activity that is being chosen. */
  destinationId?: string;
  /** What a journey has already, for the screen that chooses on the map. */
  existingOsmIds?: readonly string[];
  existingCoordinateKeys?: readonly string[];
  /** Suggestions near this point come first. */
  lat?: number;
  lon?: number;
};

declare module '@/core/screens' {
  interface RouteParams {
    searchScreen: SearchScreenParams | undefined;
  }
}
