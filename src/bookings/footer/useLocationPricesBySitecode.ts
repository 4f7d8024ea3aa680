import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1LocationsPrices} from '@/api/apiV2';
import {useIsLoggedIn} from '@/core/useAuth';
import {useFreshData} from '@/core/useFreshData';
import {useIntl} from '@/i18n/IntlProvider';
import {useBookingSettings} from '../BookingSettingsContext';

const PATH = '/v1/locations/prices';

/** Prices of a location for the chosen stay. */
export function useLocationPricesBySitecode(sitecode: string) {
  const {locale} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  const {startDate, endDate, adults, children, pets} = useBookingSettings().query;
  const {data, isLoading, error} = useFreshData(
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
  return {prices: data, isLoading, error};
}
