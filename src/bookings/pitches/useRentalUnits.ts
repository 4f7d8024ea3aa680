import useSWRImmutable from 'swr/immutable';
import {answerOf} from '@/api/answerOf';
import {getV1RentalUnitsBySiteCode} from '@/api/apiV2';
import {toPathSegment} from '@/core/toPathSegment';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {useBookingSettings} from '../BookingSettingsContext';

/** What a location rents out, with prices for the chosen stay. Each stay is asked for once. */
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
      answerOf(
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
    // What failed is tried again now and then: nobody sees that until it has helped.
    isLoading: isLoading && !error,
    error: error as Error | undefined,
    /** Forgets the failure, so that the traveller sees it loading. */
    retry: () => void mutate(undefined),
  };
}
