import {StackActions, useNavigation} from '@react-navigation/native';
import {NAVIGATORS} from '@/core/screens';
import {USER_LOCATION} from '@/map/geometry';
import {searchEvents} from '@/services/analytics/events/searchEvents';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import type {SearchScreenParams} from '../searchScreenParams';
import {getReturnTarget, isForSearchTab} from './getReturnTarget';
import {isSite, type SuggestedItem} from './suggestedItem';

/** Where on the screen something was picked. */
export type SearchSelectionKind = 'searchResult' | 'history' | 'userLocation';

/** Returns the picked item to the screen that opened the search. */
export function useSelectItem(
  params: SearchScreenParams,
  saveItem: (item: SuggestedItem) => Promise<void>,
) {
  const navigation = useNavigation();
  const {logEvent} = useAnalytics();

  return (item: SuggestedItem, kind: SearchSelectionKind) => {
    const shouldSave = isSite(item) || (isForSearchTab(params) && item.id !== USER_LOCATION);
    if (shouldSave) void saveItem(item);
    logEvent(pickEvents[kind], getPickEventData(item, params.source));

    const {tab, screen, params: picked} = getReturnTarget(params, item);
    const tabParams = {screen: tab, params: {screen, params: picked}};
    navigation.dispatch(StackActions.popTo(NAVIGATORS.tab, tabParams));
  };
}

const pickEvents = {
  searchResult: searchEvents.SEARCH_FROM_SEARCHBAR,
  history: searchEvents.SEARCH_FROM_SEARCHHISTORY,
  userLocation: searchEvents.SEARCH_FROM_CURRENT_USER_LOCATION,
} satisfies Record<SearchSelectionKind, unknown>;

const getPickEventData = (
  {title, name, id, type = '', sitecode, countryCode}: SuggestedItem,
  source = '',
) => ({
  name: title || name || '',
  id,
  type,
  source,
  ...(sitecode && {sitecode}),
  ...(countryCode && {location: countryCode}),
});
