import {answerOf} from '@/api/answerOf';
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
import type {FavoriteList, useFavorites} from '@/locations/useFavorites';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import type {AnalyticsEvent} from '@/services/analytics/events/event';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {toast} from '@/ui/toast';

type Answers = Pick<ReturnType<typeof useFavorites>, 'revalidateFavorites' | 'tellFailure'>;

/** All but `addList` need `list`. They show errors in a toast; only `getShareableLink` rejects. */
export function useListOperations(
  list: FavoriteList | undefined,
  {revalidateFavorites, tellFailure}: Answers,
) {
  const {locale, formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const ownerUserId = useUserId();
  const headers = {'Accept-Language': locale};

  const finish = (event: AnalyticsEvent, message: MessageId, name: string) => {
    revalidateFavorites();
    logEvent(event);
    toast.show({type: 'LocalizedTarvioToastType', text1: formatMessage(message, {name})});
  };

  return {
    /** Returns the new list, or undefined after an error. `sharedListId` copies a shared list. */
    addList: async (name: string, description: string, sharedListId?: string) => {
      const body = {name, description, sharedListId};
      try {
        const added = await answerOf(postV1MeFavoritesLocationsLists({body, headers}));
        finish(ANALYTICS_EVENT.FAVORITES_LIST_CREATED, 'favorites.list.added', name);
        return added;
      } catch (failure) {
        tellFailure(failure, name);
        return undefined;
      }
    },
    updateList: async (name: string, description: string) => {
      if (!list) return tellFailure(noList());
      const path = {listId: list.id};
      const body = {name, description};
      try {
        await answerOf(putV1MeFavoritesLocationsListsByListId({path, body, headers}));
        return finish(ANALYTICS_EVENT.FAVORITES_LIST_EDITED, 'favorites.list.edited', name);
      } catch (failure) {
        return tellFailure(failure, name);
      }
    },
    deleteList: async () => {
      if (!list) return tellFailure(noList());
      const path = {listId: list.id};
      try {
        await answerOf(deleteV1MeFavoritesLocationsListsByListId({path, headers}));
        return finish(ANALYTICS_EVENT.FAVORITES_LIST_DELETED, 'favorites.list.deleted', list.name);
      } catch (failure) {
        log.error('Error on deleteList', failure);
        return tellFailure();
      }
    },
    /** Everybody who has the link can see the list. */
    getShareableLink: async () => {
      if (!list) return noList();
      const path = {listId: list.id};
      const request = patchV1MeFavoritesLocationsListsByListIdShare({path, headers});
      const answer = await answerOf(request, 'Error creating shareable link');
      const favoritesListLink = answer?.shareableLink;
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

const noList = () => {
  log.error('No current list found');
  return undefined;
};
