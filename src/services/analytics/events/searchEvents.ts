import {event, type Id} from './event';

type View = 'map' | 'list';
type FilterChange = {
  /** Whether the filter is on now. */
  isOn: boolean;
  /** The filter's property, or its field when it has none. */
  type: string;
  value: unknown;
};
/** What was picked, and where the search was opened. */
type PickedResult = {
  name: string;
  id: string;
  type: string;
  source: string;
  sitecode?: Id;
  /** A country code. */
  location?: string;
};

export const searchEvents = {
  // Filters and sorting
  FILTER_APPLY: event<{filters: {field: string; value: unknown}[]}>('filter_apply'),
  /** One parameter for each filter of the set, its value as JSON. */
  SAVED_FILTER_APPLY: event<Record<string, string | undefined>>('saved_filter_apply'),
  FILTER_CHANGE: event<FilterChange>('filter_change'),
  SEARCH_QUICK_FILTERS: event<FilterChange & {source: View}>('search_quick_filters'),
  SEARCH_OPEN_FILTERS: event<{source: View}>('search_open_filters'),
  SORT_CHANGE: event<{sortBy: string; order: string}>('sort_change'),
  OPEN_SORT_CHANGE: event('open_sort_change'),

  // Search
  SEARCH_TAP_SEARCH_BAR: event<{source: View}>('search_tap_search_bar'),
  SEARCH_FROM_SEARCHBAR: event<PickedResult>('search_from_searchbar'),
  SEARCH_FROM_SEARCHHISTORY: event<PickedResult>('search_from_searchhistory'),
  SEARCH_FROM_CURRENT_USER_LOCATION: event<PickedResult>('search_from_current_user_location'),
  SEARCH_VISUALTYPE_CHANGE: event<{changedTo: View}>('search_visualtype_change'),
  SEARCH_THIS_AREA: event('search_this_area'),
  RECENT_SEARCHES_CLEAR: event('searchhistory_delete_open_popup'),
  RECENT_SEARCHES_CLEAR_CONFIRM: event('searchhistory_delete_yes'),
  RECENT_SEARCHES_CLEAR_CANCEL: event('searchhistory_delete_no'),

  // Map
  ADDNEWLOCATION_MAP: event('plus_icon_map_addnewlocation'),
  SEARCH_MAP_ZOOM_TO_USER_LOCATION: event('search_map_zoom_to_user_location'),
  SEARCH_MAP_OPTIONS: event<{isOpen: boolean}>('search_map_options'),
  SEARCH_MAP_CHANGE_MAP_STYLE: event<{mapStyle: 'hybrid' | 'standard' | 'none'}>(
    'search_map_change_style',
  ),
  MAP_MODE_CHANGE: event('map_mode_change'),
  POI_PREVIEW_CARD: event<{source: 'search'}>('poi_preview_card'),
  /** `poiId` has the same value as `id`, but only if the marker stands for a site. */
  MAP_MARKER_CLICK: event<{markerType: string; mapMode: string; poiId?: string; id: Id}>(
    'map_marker_click',
  ),
};
