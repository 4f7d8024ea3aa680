import {LOCALES} from '@/core/configs/configsSlice';
import {
  formatCurrency,
  formatDate,
  formatDateRange,
  formatDistance,
  formatLength,
  formatPriceRange,
  formatRelativeTime,
  formatTime,
  isSingular,
} from './formatValues';
import {createIntl} from './IntlProvider';
import {supportedLanguages} from './supportedLanguages';

const evening = new Date(2026, 6, 5, 20, 30);
const withMonth = {day: 'numeric', month: 'short'} as const;

it.each([
  ['a date', formatDate('en', evening, withMonth), 'Jul 5'],
  ['a date in another language', formatDate('de', evening, withMonth), '5. Juli'],
  ['a date as text', formatDate('nl', '2026-07-05T12:00', withMonth), '5 jul'],
  ['the first of a month in French', formatDate('fr', '2026-05-01T12:00', withMonth), '1er mai'],
  ['other French days', formatDate('fr', '2026-05-21T12:00', withMonth), '21 mai'],
  ['a French hour', formatTime('fr', '2026-05-21T01:00', {minute: undefined}), '01 h'],
  ['days', formatDateRange('de', evening, new Date(2026, 7, 1)), '5. Juli – 1. Aug.'],
  ['days in English', formatDateRange('en', evening, new Date(2026, 7, 1)), '5 jul - 1 aug'],
  ['text that is not a date', formatDate('nl', 'soon'), 'soon'],
  ['a time', formatTime('fr', evening, {}), '20:30'],
  ['an amount', formatCurrency('de', 1419.5, 'EUR'), '1.419,50 €'],
  ['a whole amount', formatCurrency('en', 14, 'EUR', 0), '€14'],
  ['an amount in a currency without a code', formatCurrency('en', 14, 'kr.'), '14 kr.'],
  ['a price range', formatPriceRange('en', 0, 15), '€0 - €15'],
  ['a price range in another language', formatPriceRange('de', 0, 15), '0 € – 15 €'],
  ['an open price range', formatPriceRange('nl', 100), '€ 100+'],
  ['an open price range before its sign', formatPriceRange('fr', 100, null), '100+ €'],
  ['a distance', formatDistance('it', 1234.56), '1234,6 km'],
  ['a length', formatLength('de', 6.74), '6,74 m'],
  ['a length in English', formatLength('en', 6.74), '6.74m'],
  ['a relative time', formatRelativeTime('es', -1), 'ayer'],
])('formats %s', (_, text, expected) => {
  expect(text.replace(/\s/g, ' ')).toBe(expected);
});

it.each([
  ['en', '0 days'],
  ['fr', '0 jour'],
] as const)('uses the right plural form for 0 in %s', async (locale, expected) => {
  const intl = createIntl(locale, await supportedLanguages[locale].messages());
  expect(intl.formatCount('journeys.bottomSheet.day', 0)).toBe(expected);
});

it.each(LOCALES)('a count in %s needs no other texts than ".one" and ".other"', (locale) => {
  const rules = new Intl.PluralRules(locale);
  for (let count = 0; count <= 200; count += 1) {
    const expected = isSingular(locale, count) ? 'one' : 'other';
    expect({count, form: rules.select(count)}).toEqual({count, form: expected});
  }
});

it('formats the date if the engine has no relative times', () => {
  Object.assign(Intl, {RelativeTimeFormat: undefined});
  expect(formatRelativeTime('en', 0)).toBe(formatDate('en', new Date()));
});
