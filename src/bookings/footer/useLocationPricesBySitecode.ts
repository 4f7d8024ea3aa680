import useSWRImmutable from 'swr/immutable';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1LocationsPrices} from '@/api/apiV2';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {useBookingSettings} from '../BookingSettingsContext';

const PATH = '/v1/locations/prices';

/** Prices of a location for the chosen stay. The request cache keeps them for each stay. */
export function useLocationPricesBySitecode(sitecode: string) {
  const {locale} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  const {startDate, endDate, adults, children, pets} = useBookingSettings().query;
  const {data, isLoading, error} = useSWRImmutable(
    sitecode
      ? [PATH, sitecode, locale, isLoggedIn, startDate, endDate, adults, children, pets]
      : null,
    () =>
      unwrapResponse(
        getV1LocationsPrices({
          query: {sitecode, startDate, endDate, persons: adults + children, pets},
          headers: {'Accept-Language': locale},
        }),
        'Error fetching location prices',
      ),
  );
  return {
    prices: data,
    // SWR retries failed requests in the background: keep showing the error meanwhile.
    isLoading: isLoading && !error,
    error: error as Error | undefined,
  };
}
