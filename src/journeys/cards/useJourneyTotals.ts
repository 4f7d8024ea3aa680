import {useIntl} from '@/i18n/IntlProvider';

type Totals = {
  totalDistanceKm?: number | null;
  totalNights?: number;
  numberOfDestinations?: number;
};

/** "312 km · 8 days · 6 destinations" */
export function useJourneyTotals({
  totalDistanceKm,
  totalNights = 0,
  numberOfDestinations = 0,
}: Totals) {
  const {formatMessage, formatDistance, formatCount} = useIntl();
  return formatMessage('journeys.details.distanceDaysStops', {
    distance: formatDistance(Math.round(totalDistanceKm ?? 0), 0),
    days: formatCount('journeys.bottomSheet.day', totalNights + 1),
    stops: formatCount('journeys.bottomSheet.destination', numberOfDestinations),
  });
}
