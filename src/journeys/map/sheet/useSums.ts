import {useIntl} from '@/i18n/IntlProvider';
import type {JourneyItem} from '../../data/journeyItem';

/** The length of a journey in two lines: kilometres and days, stops and nights. */
export function useSums(items: readonly JourneyItem[], distanceMeters: number | null) {
  const {formatMessage} = useIntl();
  const count = (unit: 'day' | 'destination' | 'night', number: number) =>
    formatMessage(`journeys.bottomSheet.${unit}.${number === 1 ? 'one' : 'other'}`, {
      count: number,
    });
  const nights = items.reduce((sum, item) => sum + item.nights, 0);
  return [
    `${Math.round((distanceMeters ?? 0) / 1000)} km · ${count('day', nights + 1)}`,
    `${count('destination', items.length)} · ${count('night', nights)}`,
  ];
}
