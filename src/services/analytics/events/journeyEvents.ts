import {event} from './event';

type OfJourney = {journeyId: string; journeyTitle: string};
type OfElement = OfJourney & {elementType: 'journey' | 'destination' | 'activity'};
type OfDestination = {destinationTitle: string};
type OfActivity = {activityTitle: string};
type Place = {latitude: number; longitude: number};
type RouteOptions = Record<
  | 'avoidMotorway'
  | 'avoidToll'
  | 'avoidFerry'
  | 'avoidUnpaved'
  | 'avoidCashOnlyTolls'
  | 'avoidTunnel',
  boolean
>;

export const journeyEvents = {
  // Overview
  JOURNEYS_TAB_MY_JOURNEYS: event('journeys_tab_my_journeys'),
  JOURNEYS_TAB_DISCOVER: event('journeys_tab_discover'),
  JOURNEYS_CTA_CREATE_NEW_JOURNEY: event<{source: 'discover_tab' | 'my_journeys_tab'}>(
    'journeys_cta_create_new_journey',
  ),
  JOURNEYS_CTA_START_FIRST_JOURNEY: event('journeys_cta_start_first_journey'),
  JOURNEYS_ADD_TO_FAVORITES: event<OfJourney>('journeys_add_to_favorites'),
  JOURNEYS_REACT: event<OfJourney>('journeys_react'),
  JOURNEYS_SORT_APPLIED: event<{sortBy: string}>('journeys_sort_applied'),

  // Detail page
  JOURNEYS_DETAILPAGE_VIEW: event<OfJourney>('journeys_detailpage_view'),
  JOURNEYS_DETAILPAGE_BACK: event('journeys_detailpage_back'),
  JOURNEYS_DETAILPAGE_COPY: event('journeys_detailpage_copy'),
  JOURNEYS_DETAILPAGE_EDIT: event('journeys_detailpage_edit'),
  JOURNEYS_DETAILPAGE_MINIMAP: event<OfJourney>('journeys_detailpage_minimap'),
  JOURNEYS_DETAILPAGE_ADD_TO_FAVORITES: event<OfJourney>('journeys_detailpage_add_to_favorites'),
  JOURNEYS_DETAILPAGE_REACT: event<OfElement>('journeys_detailpage_react'),
  JOURNEY_DETAILPAGE_SHARE: event<OfJourney>('journey_detailpage_share'),
  JOURNEYS_DETAILPAGE_DESTINATION_SHOWONMAP: event<OfDestination & Place>(
    'journeys_detailpage_destination_showonmap',
  ),
  JOURNEYS_DETAILPAGE_DESTINATION_PHOTO: event<OfDestination>(
    'journeys_detailpage_destination_photo',
  ),
  JOURNEYS_DETAILPAGE_ACTIVITY_SHOWONMAP: event<OfActivity & Place>(
    'journeys_detailpage_activity_showonmap',
  ),
  JOURNEYS_DETAILPAGE_ACTIVITY_PHOTO: event<OfActivity>('journeys_detailpage_activity_photo'),

  // Detail page while it is edited
  JOURNEYS_EDITJOURNEY_ADDACTIVITY: event('journeys_editjourney_addactivity'),
  JOURNEYS_EDITJOURNEY_ADDDESTINATION: event('journeys_editjourney_adddestination'),
  JOURNEYS_EDITJOURNEY_ADDEXPERIENCE: event<OfElement>('journeys_editjourney_addexperience'),
  JOURNEYS_EDITJOURNEY_ADDPHOTO: event<OfElement>('journeys_editjourney_addphoto'),
  JOURNEYS_EDITJOURNEY_EDITDETAILS: event('journeys_editjourney_editdetails'),
  JOURNEYS_EDITJOURNEY_SAVE: event('journeys_editjourney_save'),

  // Form with name, photo and tags
  JOURNEYS_DETAILS_BACK: event('journeys_details_back'),
  /** Without parameters while the journey is still being created. */
  JOURNEYS_DETAILS_ADDPHOTO: event<Partial<OfElement>>('journeys_details_addphoto'),
  JOURNEYS_DETAILS_SWITCHTOPRIVATE: event('journeys_details_switchtoprivate'),
  JOURNEYS_DETAILS_SWITCHTOPUBLIC: event('journeys_details_switchtopublic'),
  JOURNEYS_DETAILS_TAG_SELECT: event<{tagName: string}>('journeys_details_tag_select'),
  JOURNEYS_DETAILS_TAG_DESELECT: event<{tagName: string}>('journeys_details_tag_deselect'),
  JOURNEYS_DETAILS_DELETE: event('journeys_details_delete'),
  JOURNEYS_CREATE_SUCCESS: event('journeys_create_success'),

  // Planning on the map
  JOURNEYS_CREATE_CTA_ADDSTARTINGPOINT: event('journeys_create_cta_addstartingpoint'),
  JOURNEYS_CREATE_ADDDESTINATION: event('journeys_create_adddestination'),
  JOURNEYS_CREATE_WAYPOINTS_ADJUST_NIGHTS: event('journeys_create_waypoints_adjust_nights'),
  JOURNEYS_CREATE_WAYPOINTS_CHANGE_ORDER: event('journeys_create_waypoints_change_order'),
  JOURNEYS_CREATE_WAYPOINTS_REMOVE_DESTINATION: event(
    'journeys_create_waypoints_remove_destination',
  ),
  JOURNEYS_CREATE_CONTINUE: event('journeys_create_continue'),
  JOURNEYS_CREATE_FLOW_CLOSE: event('journeys_create_flow_close'),
  JOURNEYS_CREATE_FLOW_CLOSE_SURE_YES: event('journeys_create_flow_close_sure_yes'),
  JOURNEYS_CREATE_FLOW_CLOSE_SURE_NO: event('journeys_create_flow_close_sure_no'),
  JOURNEYS_CREATE_ROUTE_OPTIONS_OPEN: event('journeys_create_route_options_open'),
  JOURNEYS_CREATE_ROUTE_OPTIONS_SAVE: event<RouteOptions>('journeys_create_route_options_save'),
  JOURNEYS_CREATE_ROUTE_OPTIONS_CLOSE: event('journeys_create_route_options_close'),

  // Looking for the next stop
  JOURNEYS_CREATE_SEARCH_CURRENTLOCATION: event('journeys_create_search_currentlocation'),
  JOURNEYS_CREATE_SEARCH_CHOOSEONMAP: event('journeys_create_search_chooseonmap'),
  JOURNEYS_CREATE_SEARCH_SELECTTHISDESTINATION: event(
    'journeys_create_search_selectthisdestination',
  ),
  JOURNEYS_CREATE_SEARCH_ADDTOJOURNEY: event('journeys_create_search_addtojourney'),
  /** The filter's label in English. */
  JOURNEYS_CREATE_SEARCH_QUICKFILTER: event<{filterName: string}>(
    'journeys_create_search_quickfilter',
  ),
  JOURNEYS_CREATE_SEARCH_FILTERS_OPEN: event('journeys_create_search_filters_open'),
  JOURNEYS_CREATE_SEARCH_FILTERS_APPLY: event<{filters: readonly object[]}>(
    'journeys_create_search_filters_apply',
  ),
  JOURNEYS_CREATE_SEARCH_FILTERS_CLOSE: event('journeys_create_search_filters_close'),
  JOURNEYS_CREATE_SEARCH_FILTERS_CLEAR: event('journeys_create_search_filters_clear'),

  // How it works
  JOURNEYS_CREATE_HOW_WIDGET_EXPLORE: event('journeys_create_how_widget_explore'),
  JOURNEYS_CREATE_HOW_WIDGET_CLOSE: event('journeys_create_how_widget_close'),
  JOURNEYS_CREATE_HOW_MODAL_CLOSE: event('journeys_create_how_modal_close'),
  JOURNEYS_CREATE_HOW_MODAL_CONTINUE: event('journeys_create_how_modal_continue'),
  JOURNEYS_CREATE_HOW_MODAL_BACK: event('journeys_create_how_modal_back'),
  JOURNEYS_CREATE_HOW_MODAL_START: event('journeys_create_how_modal_start'),
};
