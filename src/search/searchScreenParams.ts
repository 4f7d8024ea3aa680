/** Where the search screen was opened from. It decides which screen gets the picked item. */
type SearchSource =
  | 'map'
  | 'list'
  | 'triplanner_from'
  | 'triplanner_to'
  | 'journey_location'
  | 'journey_destination'
  | 'journey_activity';

export type SearchScreenParams = {
  /** The initial text of the search field. */
  searchValue?: string;
  source?: SearchSource;
  /** Which end of a trip is being chosen. If set, the picked item goes to the trip planner. */
  index?: 'tripStart' | 'tripEnd';
  journeyId?: string;
  /** The stop of the journey that gets the chosen activity. */
  destinationId?: string;
  /**
   * What the journey already contains, for the screen where the traveller chooses a place on the
   * map.
   */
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
