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
import {useTellFavoritesError} from '@/locations/favouriteErrors';
import type {FavoriteList} from '@/locations/useFavorites';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import type {AnalyticsEvent} from '@/services/analytics/events/event';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {toast} from '@/ui/toast';

/** All but the first need the `list`. They say themselves how it went, and only the link rejects. */
export function useListOperations(list: FavoriteList | undefined, revalidate: () => void) {
  const {locale, formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const ownerUserId = useUserId();
  const tellError = useTellFavoritesError();
  const headers = {'Accept-Language': locale};

  const finish = (event: AnalyticsEvent, message: MessageId, name: string) => {
    revalidate();
    logEvent(event);
    toast.show({type: 'LocalizedTarvioToastType', text1: formatMessage(message, {name})});
  };

  return {
    /** Gives the new list. With the id of a shared list it begins with the locations of that one. */
    addList: async (name: string, description: string, sharedListId?: string) => {
      const body = {name, description, sharedListId};
      const {data, error} = await settle(postV1MeFavoritesLocationsLists({body, headers}));
      if (error) tellError(error, name);
      else finish(ANALYTICS_EVENT.FAVORITES_LIST_CREATED, 'favorites.list.added', name);
      return data;
    },
    updateList: async (name: string, description: string) => {
      if (!list) return tellError(noList());
      const path = {listId: list.id};
      const body = {name, description};
      const {error} = await settle(putV1MeFavoritesLocationsListsByListId({path, body, headers}));
      if (error) return tellError(error, name);
      return finish(ANALYTICS_EVENT.FAVORITES_LIST_EDITED, 'favorites.list.edited', name);
    },
    deleteList: async () => {
      if (!list) return tellError(noList());
      const path = {listId: list.id};
      const {error} = await settle(deleteV1MeFavoritesLocationsListsByListId({path, headers}));
      if (!error) {
        return finish(ANALYTICS_EVENT.FAVORITES_LIST_DELETED, 'favorites.list.deleted', list.name);
      }
      log.error('Error on deleteList', error);
      return tellError();
    },
    /** Whoever has the link can read the list. */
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

/** No answer is an error without a reason. */
const settle = async <Answer extends object>(request: Promise<Answer>) => {
  try {
    return await request;
  } catch (failure) {
    return {data: undefined, error: failure ?? {}};
  }
};

const noList = () => {
  log.error('No current list found');
  return undefined;
};
