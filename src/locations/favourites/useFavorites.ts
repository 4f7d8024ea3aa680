import {useNavigation} from '@react-navigation/native';
import useSWR, {unstable_serialize, useSWRConfig} from 'swr';
import type {
  FavoriteLocationListResponse,
  ModifyFavoriteLocationsRequest,
} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import {SCREENS} from '@/core/screens';
import {useHasIdToken, useIsAnonymousUser, useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {toast} from '@/ui/toast';
import {useShowFavoritesError} from './favouriteErrors';
import {changeFavorite, fetchFavorites} from './favouriteLists';
import {findListIdsWithSite, isInLists} from './favouriteSites';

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

  const response = useCachedLists(() => fetchFavorites(headers));
  const {isLoading, mutate} = response;
  const favorites = response.data ?? undefined;
  // If only a refetch has failed, the known lists stay.
  const error = favorites ? undefined : response.error;
  const refetchFavorites = useStableCallback(() => {
    if (favorites) void mutate();
  });
  const openPicker = useOpenPicker();
  const revalidateFavorites = useRevalidateFavorites();
  const handleFailure = useStableCallback((...reason: Parameters<typeof showError>) => {
    showError(...reason);
    refetchFavorites();
  });

  return {
    /** Undefined without a user, until the first response, and while the lists are refetched. */
    favorites,
    isLoading,
    error,
    /** Undefined while the lists load or after they failed. */
    isFavorite: useStableCallback(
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
        revalidateFavorites();
        const {FAVORITES_LOCATION_ADDED, FAVORITES_LOCATION_REMOVED} = ANALYTICS_EVENT;
        if (changes.toAddTo.length) logEvent(FAVORITES_LOCATION_ADDED, {siteCode});
        if (changes.toRemoveFrom.length) logEvent(FAVORITES_LOCATION_REMOVED, {siteCode});
        toast.show({type: 'TarvioToastType', text1: 'favorites.site.updated'});
      } catch (failure) {
        log.error('Error on saveFavorite', failure);
        handleFailure(failure);
      }
    }),
    /** Clears the lists until the response, because they are known to be outdated. */
    revalidateFavorites,
    /** Keeps the lists until the response. Does nothing if none are loaded yet. */
    refetchFavorites,
    /**
     * Shows why a change failed, and refetches the lists, because the service may have saved the
     * change anyway. Until the response, the old lists stay.
     */
    handleFailure,
  };
}

const KEY_NAME = 'favorites';

/**
 * Each heart calls this hook. So new ones don't refetch the lists, unless `useRevalidateFavorites` has
 * cleared them. SWR also refetches them when the traveller comes back to the app.
 */
function useCachedLists(fetchLists: () => Promise<FavoriteList[]>) {
  const {locale} = useIntl();
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  const {cache} = useSWRConfig();
  const key = hasIdToken ? [KEY_NAME, 'fetchFavorites', hasIdToken, locale, userId] : null;
  const wasCleared = cache.get(unstable_serialize(key))?.data === null;
  return useSWR<FavoriteList[] | null, Error>(key, fetchLists, {
    revalidateIfStale: wasCleared,
    revalidateOnReconnect: false,
  });
}

/** Clears the lists in all languages. Those on screen are refetched now, the others when needed. */
function useRevalidateFavorites() {
  const {mutate} = useSWRConfig();
  return useStableCallback(() => {
    const hasKeyName = (key: unknown) => Array.isArray(key) && key[0] === KEY_NAME;
    mutate(hasKeyName, null).catch((error) => log.error('Error fetching favorites:', error));
  });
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
