import {useCanGoOnline} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';

/** What to do when nothing was found. The phone's own countries are often the reason, not the filters. */
export function useNoResultsText() {
  const {formatMessage} = useIntl();
  return formatMessage(useCanGoOnline() ? 'error.offlineMode' : 'app.search.map.noresults');
}
