import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {usePackages} from '@/offline/usePackages';

/**
 * Explains why a search found nothing. Often the network is missing, or the country isn't on the
 * phone. `defaultText` is used if neither is the reason.
 */
export function useNoResultsText(defaultText?: string) {
  const {formatMessage} = useIntl();
  const {mode, isConnected} = useNetworkInfo();
  const countries = usePackages()
    .filter(({isDownloaded}) => isDownloaded)
    .map(({name}) => name)
    .join(', ');
  if (isConnected === false && !countries) return formatMessage('error.connection');

  const isOffline = mode === NetworkMode.OFFLINE;
  if (!isOffline && isConnected === false) return formatMessage('error.connection.countries');
  const text =
    isOffline && isConnected
      ? formatMessage('error.offlineMode')
      : (defaultText ?? formatMessage('app.search.map.noresults'));
  return isOffline && countries
    ? `${text}\n${formatMessage('offline.countries', {countries})}`
    : text;
}
