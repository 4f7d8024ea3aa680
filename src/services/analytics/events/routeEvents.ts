import {event, type Id} from './event';

export const routeEvents = {
  CAMPERROUTE_DETAILVIEW: event<{routeId: Id}>('camperroute_detailview'),
  ROUTE_DETAIL_SHARE: event<{id: Id}>('route_detail_share'),
  PROMOTED_ROUTE_CLICK: event('promoted_route_click'),
  PROMOTED_ROUTE_ALL_CLICK: event('promoted_all_routes_click'),

  // Route planner
  ROUTEPLANNER_SCREEN: event('routeplanner_screen'),
  ROUTEPLANNER_INIT_SEARCH: event('routeplanner_initialize_search'),
  /** The titles of both places. */
  ROUTEPLANNER_SEARCH: event<{from: string; to: string}>('routeplanner_search'),
  ROUTEPLANNER_SEARCH_FROM: event('routeplanner_search_from'),
  ROUTEPLANNER_SEARCH_TO: event('routeplanner_search_to'),
  ROUTEPLANNER_MARKER_CLICK: event('routeplanner_marker_click'),
};
