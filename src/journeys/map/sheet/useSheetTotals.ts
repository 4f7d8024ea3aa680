import {useIntl} from '@/i18n/IntlProvider';
import type {JourneyItem} from '../../data/journeyItem';

/**
 * The totals of a journey in two lines: kilometres and days, stops and nights. The kilometres are
 * left out while the route isn't known.
 */
export function useSheetTotals(items: readonly JourneyItem[], distanceMeters: number | null) {
  const {formatCount, formatDistance} = useIntl();
  const nights = items.reduce((sum, item) => sum + item.nights, 0);
  const isUnknown = distanceMeters === null && items.length > 1;
  const kilometres = Math.round((distanceMeters ?? 0) / 1000);
  const days = formatCount('journeys.bottomSheet.day', nights + 1);
  const stops = formatCount('journeys.bottomSheet.destination', items.length);
  return [
    isUnknown ? days : `${formatDistance(kilometres, 0)} · ${days}`,
    `${stops} · ${formatCount('journeys.bottomSheet.night', nights)}`,
  ];
}
