import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1RentalUnitsBySiteCode} from '@/api/apiV2';
import {toPathSegment} from '@/core/toPathSegment';
import {useIsLoggedIn} from '@/core/useAuth';
import {useFreshData} from '@/core/useFreshData';
import {useIntl} from '@/i18n/IntlProvider';
import {useBookingSettings} from '../BookingSettingsContext';

/** Units of a location, with prices for the stay. */
export function useRentalUnits(siteCode: string) {
  const {locale} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  const {startDate, endDate, adults, children, pets} = useBookingSettings().query;
  const {data, isLoading, error, mutate} = useFreshData(
    siteCode && toPathSegment(siteCode)
      ? [
          '/v1/rentalUnits',
          siteCode,
          startDate,
          endDate,
          adults,
          children,
          pets,
          locale,
          isLoggedIn,
        ]
      : null,
    () =>
      unwrapResponse(
        getV1RentalUnitsBySiteCode({
          path: {siteCode},
          query: {startDate, endDate, persons: adults + children, pets},
          headers: {'Accept-Language': locale},
        }),
        'Error fetching rental units',
      ),
  );
  return {
    data,
    isLoading,
    error,
    /** Also clears the error, so that the loading state shows. */
    retry: () => void mutate(undefined),
  };
}
