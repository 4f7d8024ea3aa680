import type {FormatMessage} from '@/i18n/IntlProvider';

/** The days at each destination, such as "Days 4 to 6". 0 nights also take one day. */
export function computeDayLabels(
  destinations: readonly {nights?: number | null}[],
  formatMessage: FormatMessage,
) {
  let next = 1;
  return destinations.map(({nights}) => {
    const from = next;
    const to = from + countDays(nights) - 1;
    next = to + 1;
    return from === to
      ? formatMessage('journeys.details.days.single', {number: from})
      : formatMessage('journeys.details.days.multiple', {from, to});
  });
}

const countDays = (nights?: number | null) =>
  Number.isFinite(nights) ? Math.max(Math.trunc(nights!), 1) : 1;
