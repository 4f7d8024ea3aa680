import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {
  ANALYTICS_KEY,
  startBookingEventFor,
  type ANALYTICS_VALUE,
} from '@/services/analytics/events/bookingEvents';
import {useAnalytics} from '@/services/analytics/useAnalytics';

type Provider = (typeof ANALYTICS_VALUE)[keyof typeof ANALYTICS_VALUE];

/** Returns a function that logs at which provider a traveller starts to book this site. */
export function useLogBookingStart() {
  const sitecode = useLocationBySitecodeParam().poiV1?.sitecode ?? '';
  const {logEvent} = useAnalytics();
  return (provider: Provider) => {
    const site = {[ANALYTICS_KEY.BOOKING_SITECODE]: sitecode};
    logEvent(ANALYTICS_EVENT.START_BOOKING, {
      eventBody: {[ANALYTICS_KEY.BOOKING_PROVIDER]: provider, ...site},
    });
    logEvent(startBookingEventFor(provider), {eventBody: site});
  };
}
