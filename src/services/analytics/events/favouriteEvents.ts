import {event, type Id} from './event';

type OfSite = {siteCode: Id};
/** Absent until the shared list has loaded. */
type OfSharedList = {favoriteListId?: Id; favoriteListSlug?: string; ownerUserId?: string};

export const favouriteEvents = {
  // Own lists
  FAVORITES_ADD: event('add_to_favorites'),
  ADD_TOO_FAVORITES_CLICKED: event<OfSite>('add_too_favorites'),
  FAVORITES_LOCATION_ADDED: event<OfSite>('location_added_to_list'),
  FAVORITES_LOCATION_REMOVED: event<OfSite>('location_removed_from_list'),
  FAVORITES_LIST_CREATED: event('list_created'),
  FAVORITES_LIST_DELETED: event('list_deleted'),
  FAVORITES_LIST_EDITED: event('list_modified'),
  FAVORITES_LIST_EMPTY_SEARCH: event('favorites_list_empty_search'),
  FAVORITES_SHOW_ON_MAP: event('show_list_on_map'),
  FAVORITES_LISTS_MAX_REACHED: event('lists_max_reached'),
  FAVORITES_LIST_MAX_REACHED: event('max_reached_for_list'),
  FAVORITES_LIST_SHARE: event<{
    favoritesListId: Id;
    ownerUserId: string | undefined;
    favoritesListLink: string;
  }>('favorites_list_share'),

  // Lists of others
  SHARED_FAVORITES_LOGIN_PRESSED: event<OfSharedList>('shared_favorites_login_pressed'),
  SHARED_FAVORITES_SAVE_PRESSED: event<OfSharedList>('shared_favorites_save_pressed'),
  SHARED_FAVORITES_SAVE_PRESSED_MAP: event<OfSharedList>('shared_favorites_save_pressed_map'),
  SHARED_FAVORITES_ON_ENTER: event<OfSharedList>('shared_favorites_on_enter'),
  SHARED_FAVORITES_SHOW_ON_MAP: event<OfSharedList>('shared_favorites_show_on_map'),
  SHARED_FAVORITES_SHOW_ON_LIST: event<OfSharedList>('shared_favorites_show_on_list'),
};
