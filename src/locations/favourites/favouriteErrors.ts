import {ServiceError} from '@/api/unwrapResponse';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {toast} from '@/ui/toast';

/** Why the service refuses a change of the lists: the `code` of its first error. */
enum FAVORITES_API_ERRORS {
  GENERIC = 2001,
  MAX_FAVORITES_REACHED_FOR_LIST = 2002,
  LIST_NAME_EXISTS = 2003,
  MAX_FAVORITES_LISTS_REACHED = 2004,
  MAX_LENGTH_EXCEEDED = 2005,
}

const messages: Partial<Record<number, MessageId>> = {
  [FAVORITES_API_ERRORS.MAX_FAVORITES_REACHED_FOR_LIST]:
    'favorites.list.error.max-favorites-reached',
  [FAVORITES_API_ERRORS.LIST_NAME_EXISTS]: 'favorites.error.list-exists',
  [FAVORITES_API_ERRORS.MAX_FAVORITES_LISTS_REACHED]: 'favorites.list.error.max-lists-reached',
  [FAVORITES_API_ERRORS.MAX_LENGTH_EXCEEDED]: 'favorites.list.create.name-max-length',
};

const getFavErrorMessage = (code: number): MessageId => messages[code] ?? 'error.general';

const getFavErrorAnalyticsEvent = (code: number) => {
  switch (code) {
    case FAVORITES_API_ERRORS.MAX_FAVORITES_REACHED_FOR_LIST:
      return ANALYTICS_EVENT.FAVORITES_LIST_MAX_REACHED;
    case FAVORITES_API_ERRORS.MAX_FAVORITES_LISTS_REACHED:
      return ANALYTICS_EVENT.FAVORITES_LISTS_MAX_REACHED;
    default:
      return undefined;
  }
};

/**
 * Shows why a change failed. Without a `code` it says to try again. The form of a list passes the
 * list's `name`: there the reason stays until it is closed. On other pages it would cover buttons.
 */
export function useShowFavoritesError() {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  return (failure?: unknown, name?: string) => {
    const code = failure instanceof ServiceError ? failure.reason?.code : undefined;
    if (!code) {
      toast.show({type: 'error', text1: formatMessage('auth.error.genericError')});
      return;
    }
    const event = getFavErrorAnalyticsEvent(code);
    if (event) logEvent(event);
    const reason = formatMessage(getFavErrorMessage(code), {name: name ?? ''});
    toast.show({type: 'error', text2: reason, autoHide: name === undefined});
  };
}
