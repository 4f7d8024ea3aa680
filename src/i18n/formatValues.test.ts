import {formatCurrency, formatDate, formatRelativeTime, formatTime} from './formatValues';

const evening = new Date(2026, 6, 5, 20, 30);
const withMonth = {day: 'numeric', month: 'short'} as const;

it.each([
  ['a date', formatDate('en', evening, withMonth), 'Jul 5'],
  ['a date in another language', formatDate('de', evening, withMonth), '5. Juli'],
  ['a date as text', formatDate('nl', '2026-07-05T12:00', withMonth), '5 jul'],
  ['what is no date', formatDate('nl', 'soon'), 'soon'],
  ['a time', formatTime('fr', evening, {}), '20:30'],
  ['an amount', formatCurrency('de', 1419.5, 'EUR'), '1.419,50 €'],
  ['a whole amount', formatCurrency('en', 14, 'EUR', 0), '€14'],
  ['an amount in a currency without a code', formatCurrency('en', 14, 'kr.'), '14 kr.'],
  ['a relative time', formatRelativeTime('es', -1), 'ayer'],
])('formats %s', (_, text, expected) => {
  expect(text.replace(/\s/g, ' ')).toBe(expected);
});

it('names the day itself where the engine knows no relative times', () => {
  Object.assign(Intl, {RelativeTimeFormat: undefined});
  expect(formatRelativeTime('en', 0)).toBe(formatDate('en', new Date()));
});
