import useSWRImmutable from 'swr/immutable';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1RentalUnitsBySiteCode} from '@/api/apiV2';
import {toPathSegment} from '@/core/toPathSegment';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {useBookingSettings} from '../BookingSettingsContext';

/** Units of a location, with prices for the stay. The request cache keeps them for each stay. */
export function useRentalUnits(siteCode: string) {
  const {locale} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  const {startDate, endDate, adults, children, pets} = useBookingSettings().query;
  const {data, isLoading, error, mutate} = useSWRImmutable(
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
    // SWR retries failed requests in the background: keep showing the error meanwhile.
    isLoading: isLoading && !error,
    error: error as Error | undefined,
    /** Also clears the error, so that the loading state shows. */
    retry: () => void mutate(undefined),
  };
}
