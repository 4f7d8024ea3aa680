import {isRejectedByService, unwrapResponse} from '@/api/unwrapResponse';
import {
  deleteV1MeFavoritesLocationsListsByListId,
  patchV1MeFavoritesLocationsListsByListIdShare,
  postV1MeFavoritesLocationsLists,
  putV1MeFavoritesLocationsListsByListId,
} from '@/api/apiV2';
import {createOnce, forgetAttempts} from '@/core/createOnce';
import {log} from '@/core/log';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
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

  const sendTexts = (listId: string, name: string, description: string) =>
    unwrapResponse(
      putV1MeFavoritesLocationsListsByListId({path: {listId}, body: {name, description}, headers}),
    );

  return {
    /** Returns the new list, or undefined after an error. `sharedListId` copies a shared list. */
    addList: async (name: string, description: string, sharedListId?: string) => {
      try {
        const added = await createOnce(`${ownerUserId}: ${name}`, {
          readState: () => favorites ?? fetchFavorites(headers),
          findCreatedSince: async (listsBefore) => {
            const idsBefore = listsBefore.map(({id}) => id);
            const created = (await fetchFavorites(headers)).find(
              (each) => each.name === name.trim() && !idsBefore.includes(each.id),
            );
            // The traveller may have changed the description since the first attempt.
            if (created) await sendTexts(created.id, name, description);
            return created;
          },
          create: async () => {
            const body = {name, description, sharedListId};
            try {
              return await unwrapResponse(postV1MeFavoritesLocationsLists({body, headers}));
            } catch (failure) {
              // No list was created. Otherwise, the next attempt could change a list with the same
              // name that the traveller has created on another device.
              if (isRejectedByService(failure)) forgetAttempts();
              throw failure;
            }
          },
        });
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
      try {
        await sendTexts(list.id, name, description);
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
