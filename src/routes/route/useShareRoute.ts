import type {CamperRouteDetailsResponse} from '@/api/apiV1/types.gen';
import {getWebsiteUrl} from '@/api/localeMapping';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {shareText} from '@/ui/shareText';

/** Returns a function that shares the URL of the route's page on the website. */
export function useShareRoute({id, title}: CamperRouteDetailsResponse) {
  const {locale, formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  return () => {
    logEvent(ANALYTICS_EVENT.ROUTE_DETAIL_SHARE, {id});
    const url = getWebsiteUrl(locale, `/routes/${id}`);
    void shareText(formatMessage('routes.details.header.shareTemplate', {title, url}));
  };
}
