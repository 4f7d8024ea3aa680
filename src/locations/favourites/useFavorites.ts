import {useCallback} from 'react';
import {useNavigation} from '@react-navigation/native';
import useSWR from 'swr';
import type {
  FavoriteLocationListResponse,
  ModifyFavoriteLocationsRequest,
} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import {SCREENS} from '@/core/screens';
import {useHasIdToken, useIsAnonymousUser, useUserId} from '@/core/useAuth';
import {useRefetchOutdated} from '@/core/useRefetchOutdated';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {toast} from '@/ui/toast';
import {useShowFavoritesError} from './favouriteErrors';
import {changeFavorite, fetchFavorites} from './favouriteLists';
import {findListIdsWithSite, isInLists, moveSite} from './favouriteSites';

/** One of the traveller's lists. "my_favorites" is the type of the one that everybody has. */
export type FavoriteList = FavoriteLocationListResponse;
/** Ids of the lists to add a location to, and of the lists to remove it from. */
export type FavoriteListChanges = ModifyFavoriteLocationsRequest;

declare module '@/core/screens' {
  interface RouteParams {
    /** With the ids of the lists that hold the location now. */
    favoriteListPickerScreen: {sitecode: string; favListIds?: string[]};
  }
}

/** The traveller's favourite lists. The request cache keeps them for each user and language. */
export function useFavorites() {
  const {locale} = useIntl();
  const {logEvent} = useAnalytics();
  const showError = useShowFavoritesError();
  const headers = {'Accept-Language': locale};

  const response = useCachedLists(headers);
  const {data: favorites, isLoading, mutate} = response;
  // If only a refetch has failed, the known lists stay.
  const error = favorites ? undefined : response.error;
  const refetchOutdated = useRefetchOutdated();
  const revalidateFavorites = useStableCallback(() => {
    void refetchOutdated(([name]) => name === KEY_NAME);
  });
  const updateFavorites = useStableCallback((change: (lists: FavoriteList[]) => FavoriteList[]) => {
    void mutate((lists) => lists && change(lists), {revalidate: false});
    revalidateFavorites();
  });
  const openPicker = useOpenPicker();
  const handleFailure = useStableCallback((...reason: Parameters<typeof showError>) => {
    showError(...reason);
    revalidateFavorites();
  });

  return {
    /** Undefined without a user, and until the first response. */
    favorites,
    isLoading,
    error,
    /** Undefined while the lists load or after they failed. */
    isFavorite: useCallback(
      (siteCode?: string | number) =>
        isLoading || error || !siteCode
          ? undefined
          : isInLists(String(siteCode), favorites ?? noLists),
      [favorites, isLoading, error],
    ),
    openFavoritePicker: useStableCallback((siteCode?: string | number) => {
      const sitecode = String(siteCode ?? '');
      const favListIds = favorites && findListIdsWithSite(sitecode, favorites);
      if (sitecode) openPicker({sitecode, favListIds});
    }),
    /** Shows the result in a toast, and never rejects. */
    saveFavorite: useStableCallback(async (siteCode: string, changes: FavoriteListChanges) => {
      try {
        if (!siteCode || !changes) {
          log.error('Invalid parameters for saveFavorite:', siteCode, changes);
          throw new Error('Invalid parameters');
        }
        await changeFavorite(siteCode, changes, headers);
        updateFavorites((lists) => moveSite(siteCode, changes, lists));
        const {FAVORITES_LOCATION_ADDED, FAVORITES_LOCATION_REMOVED} = ANALYTICS_EVENT;
        if (changes.toAddTo.length) logEvent(FAVORITES_LOCATION_ADDED, {siteCode});
        if (changes.toRemoveFrom.length) logEvent(FAVORITES_LOCATION_REMOVED, {siteCode});
        toast.show({type: 'TarvioToastType', text1: 'favorites.site.updated'});
      } catch (failure) {
        log.error('Error on saveFavorite', failure);
        handleFailure(failure);
      }
    }),
    /** Fetches the lists again. Until the response, the known ones stay. */
    revalidateFavorites,
    /** For a change that the service has saved: applies it to the known lists, and refetches them. */
    updateFavorites,
    /** Shows why a change failed, and fetches the lists: the service may have saved it anyway. */
    handleFailure,
  };
}

const KEY_NAME = 'favorites';

/**
 * Each heart calls this hook, so a new one doesn't fetch lists that are known. SWR fetches them again
 * when the traveller comes back to the app.
 */
function useCachedLists(headers: Parameters<typeof fetchFavorites>[0]) {
  const {locale} = useIntl();
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  return useSWR<FavoriteList[], Error>(
    hasIdToken ? [KEY_NAME, 'fetchFavorites', hasIdToken, locale, userId] : null,
    () => fetchFavorites(headers),
    {revalidateIfStale: false, revalidateOnReconnect: false},
  );
}

function useOpenPicker() {
  const {navigate} = useNavigation();
  const {setRedirectTo} = useAuthRedirect();
  const isAnonymous = useIsAnonymousUser();
  return (params: {sitecode: string; favListIds?: string[]}) => {
    if (!isAnonymous) return navigate(SCREENS.favoriteListPicker, params);
    // The picker would ask for an account too, but only after it has slid in.
    setRedirectTo({name: SCREENS.favoriteListPicker, params: {sitecode: params.sitecode}});
    return navigate(SCREENS.onboarding);
  };
}

const noLists: FavoriteList[] = [];
