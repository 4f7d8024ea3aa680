import {useRef} from 'react';
import {isRejectedByService, unwrapResponse} from '@/api/unwrapResponse';
import {
  deleteV1MeFavoritesLocationsListsByListId,
  patchV1MeFavoritesLocationsListsByListIdShare,
  postV1MeFavoritesLocationsLists,
  putV1MeFavoritesLocationsListsByListId,
} from '@/api/apiV2';
import {log} from '@/core/log';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {isListNameTaken} from '@/locations/favourites/favouriteErrors';
import {fetchFavorites} from '@/locations/favourites/favouriteLists';
import type {FavoriteList, useFavorites} from '@/locations/favourites/useFavorites';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import type {AnalyticsEvent} from '@/services/analytics/events/event';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {toast} from '@/ui/toast';

type Lists = Pick<
  ReturnType<typeof useFavorites>,
  'favorites' | 'revalidateFavorites' | 'updateFavorites' | 'handleFailure'
>;

/** All but `addList` need `list`. They show errors in a toast; only `getShareableLink` rejects. */
export function useListOperations(
  list: FavoriteList | undefined,
  {favorites, revalidateFavorites, updateFavorites, handleFailure}: Lists,
) {
  const {locale, formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const ownerUserId = useUserId();
  const headers = {'Accept-Language': locale};

  const showSuccess = (event: AnalyticsEvent, message: MessageId, name: string) => {
    logEvent(event);
    toast.show({type: 'LocalizedTarvioToastType', text1: formatMessage(message, {name})});
  };

  /** The name of a new list that the service may have created, although its response got lost. */
  const unconfirmedName = useRef<string>(undefined);
  /** If an earlier attempt has created the list, finds that one. */
  const createList = async (body: {name: string; description: string; sharedListId?: string}) => {
    try {
      return await unwrapResponse(postV1MeFavoritesLocationsLists({body, headers}));
    } catch (failure) {
      if (isListNameTaken(failure) && unconfirmedName.current === body.name) {
        const created = (await fetchFavorites(headers)).find(({name}) => name === body.name);
        if (created) return created;
      }
      const isTaken =
        isRejectedByService(failure) || favorites?.some(({name}) => name === body.name);
      unconfirmedName.current = isTaken ? undefined : body.name;
      throw failure;
    }
  };

  return {
    /** Returns the new list, or undefined after an error. `sharedListId` copies a shared list. */
    addList: async (name: string, description: string, sharedListId?: string) => {
      try {
        const added = await createList({name, description, sharedListId});
        updateFavorites((lists) => [...lists.filter(({id}) => id !== added.id), added]);
        showSuccess(ANALYTICS_EVENT.FAVORITES_LIST_CREATED, 'favorites.list.added', name);
        return added;
      } catch (failure) {
        handleFailure(failure, name);
        return undefined;
      }
    },
    /** Returns whether the changes were saved. */
    updateList: async (name: string, description: string) => {
      if (!list) {
        handleFailure(logMissingList());
        return false;
      }
      const path = {listId: list.id};
      const body = {name, description};
      try {
        await unwrapResponse(putV1MeFavoritesLocationsListsByListId({path, body, headers}));
        updateFavorites((lists) =>
          lists.map((each) => (each.id === list.id ? {...each, name, description} : each)),
        );
        showSuccess(ANALYTICS_EVENT.FAVORITES_LIST_EDITED, 'favorites.list.edited', name);
        return true;
      } catch (failure) {
        handleFailure(failure, name);
        return false;
      }
    },
    deleteList: async () => {
      if (!list) return handleFailure(logMissingList());
      const path = {listId: list.id};
      try {
        await unwrapResponse(deleteV1MeFavoritesLocationsListsByListId({path, headers}));
        // The page of the list may still be on screen, so the list isn't removed before the response.
        revalidateFavorites();
        return showSuccess(
          ANALYTICS_EVENT.FAVORITES_LIST_DELETED,
          'favorites.list.deleted',
          list.name,
        );
      } catch (failure) {
        log.error('Error on deleteList', failure);
        return handleFailure();
      }
    },
    /** Everybody who has the link can see the list. */
    getShareableLink: async () => {
      if (!list) return logMissingList();
      const path = {listId: list.id};
      const request = patchV1MeFavoritesLocationsListsByListIdShare({path, headers});
      const response = await unwrapResponse(request, 'Error creating shareable link');
      const favoritesListLink = response?.shareableLink;
      if (!favoritesListLink) throw new Error('Failed to generate shareable link.');
      logEvent(ANALYTICS_EVENT.FAVORITES_LIST_SHARE, {
        favoritesListId: list.id,
        ownerUserId,
        favoritesListLink,
      });
      return favoritesListLink;
    },
  };
}

const logMissingList = () => {
  log.error('No current list found');
  return undefined;
};
