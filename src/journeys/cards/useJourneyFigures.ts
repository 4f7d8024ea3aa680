import {useIntl} from '@/i18n/IntlProvider';

type Figures = {
  totalDistanceKm?: number | null;
  totalNights?: number;
  numberOfDestinations?: number;
};

/** "312 km · 8 days · 6 destinations" */
export function useJourneyFigures({
  totalDistanceKm,
  totalNights = 0,
  numberOfDestinations = 0,
}: Figures) {
  const {formatMessage, formatDistance, formatCount} = useIntl();
  return formatMessage('journeys.details.distanceDaysStops', {
    distance: formatDistance(Math.round(totalDistanceKm ?? 0), 0),
    days: formatCount('journeys.bottomSheet.day', totalNights + 1),
    stops: formatCount('journeys.bottomSheet.destination', numberOfDestinations),
  });
}
