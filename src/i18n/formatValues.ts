import {addDays} from '@/core/calendarDays';
import type {Locale} from '@/core/configs/configsSlice';

export type DateInput = Date | number | string;
type TimeOptions = Omit<Intl.DateTimeFormatOptions, 'dateStyle' | 'timeStyle'>;

/** What `Intl` doesn't know about most languages. */
const usual = {
  rangeSeparator: ' – ',
  lengthUnit: '\u00a0m',
  /** The first day of a month before its name, as in "1er mai". */
  firstDay: '1',
  /** Nouns take the singular after 0, as in "0 jour". */
  isZeroSingular: false,
  /** Nouns also have a capital within a sentence. */
  hasCapitalNouns: false,
};
const conventions: Readonly<Record<Locale, typeof usual>> = {
  en: {...usual, rangeSeparator: ' - ', lengthUnit: 'm'},
  es: usual,
  de: {...usual, hasCapitalNouns: true},
  fr: {...usual, firstDay: '1er', isZeroSingular: true},
  it: usual,
  nl: usual,
};

/** Returns text that isn't a date unchanged. */
export const formatDate = (
  locale: Locale,
  value: DateInput,
  options: Intl.DateTimeFormatOptions = {},
) => {
  const date = new Date(value);
  if (Number.isNaN(date.getTime())) return String(value);
  // Travellers change time zones, but a cached format keeps the zone that it was created in.
  const text = dateFormat(locale, options, new Date().getTimezoneOffset()).format(date);
  return text.replace(/\b1(?=\s[a-zéû]{3})/, conventions[locale].firstDay);
};

/** Two days without their year. English has its own format: "5 jan - 7 jan". */
export const formatDateRange = (locale: Locale, first: Date, last: Date) => {
  const formatDay = (date: Date) =>
    locale === 'en'
      ? `${date.getDate()} ${formatDate(locale, date, {month: 'short'}).toLowerCase()}`
      : formatDate(locale, date, {day: 'numeric', month: 'short'});
  return joinRange(locale, [formatDay(first), formatDay(last)]);
};

export const formatTime = (locale: Locale, value: DateInput, options?: TimeOptions) =>
  formatDate(locale, value, {hour: 'numeric', minute: 'numeric', ...options});

/** Counts in days: -1 is yesterday. */
export const formatRelativeTime = (
  locale: Locale,
  days: number | string,
  options: Intl.RelativeTimeFormatOptions = {},
) => {
  // Hermes, the engine on phones, has no `RelativeTimeFormat`: the date is shown instead.
  if (Intl.RelativeTimeFormat) {
    return relativeFormat(locale, {numeric: 'auto', ...options}).format(Number(days), 'day');
  }
  return formatDate(locale, addDays(new Date(), Number(days)));
};

/** Whether a count takes the singular. */
export const isSingular = (locale: Locale, count: number) =>
  count === 1 || (count === 0 && conventions[locale].isZeroSingular);

export const formatNumber = (
  locale: Locale,
  value: number | string,
  options: Intl.NumberFormatOptions = {},
) => numberFormat(locale, options).format(Number(value));

/** Without `fractionDigits`, the currency decides how many decimals there are. */
export const formatCurrency = (
  locale: Locale,
  value: number,
  currency: string,
  fractionDigits?: number,
) => {
  const digits =
    fractionDigits === undefined
      ? undefined
      : {minimumFractionDigits: fractionDigits, maximumFractionDigits: fractionDigits};
  // `Intl` throws if a currency isn't a code of three letters, and services send any text.
  return /^[a-z]{3}$/i.test(currency)
    ? formatNumber(locale, value, {style: 'currency', currency, ...digits})
    : `${formatNumber(locale, value, digits)} ${currency}`;
};

/** In whole euros. Without `to`, the range has no upper end: "€100+". */
export const formatPriceRange = (locale: Locale, from: number, to?: number | null) => {
  const formatEuros = (amount: number) => formatCurrency(locale, amount, 'EUR', 0);
  if (typeof to === 'number') return joinRange(locale, [formatEuros(from), formatEuros(to)]);
  // If the currency sign comes last, the plus still follows the number: "100+ €".
  return formatEuros(from).replace(/\d(?=\D*$)/, '$&+');
};

/** Both ends are texts that are already formatted. */
export const joinRange = (locale: Locale, ends: readonly string[]) =>
  ends.join(conventions[locale].rangeSeparator);

export const formatDistance = (locale: Locale, kilometres: number, decimals = 1) =>
  `${formatNumber(locale, kilometres, {maximumFractionDigits: decimals})}\u00a0km`;

/** The length of a motorhome or a pitch. */
export const formatLength = (locale: Locale, metres: number) =>
  `${formatNumber(locale, metres)}${conventions[locale].lengthUnit}`;

/** For use within a sentence, where only some languages keep the capitals of nouns. */
export const toLowerCaseInSentence = (locale: Locale, text: string) =>
  conventions[locale].hasCapitalNouns ? text : text.toLocaleLowerCase(locale);

/** Creating an `Intl` format takes much longer than using it, so formats are cached. */
const cacheFormats = <Options, Format>(
  createFormat: (locale: Locale, options: Options) => Format,
) => {
  const formats = new Map<string, Format>();
  return (locale: Locale, options: Options, ...extraKeys: unknown[]) => {
    const key = JSON.stringify([locale, options, extraKeys]);
    const format = formats.get(key) ?? createFormat(locale, options);
    formats.set(key, format);
    return format;
  };
};

const dateFormat = cacheFormats(
  (locale, options: Intl.DateTimeFormatOptions) => new Intl.DateTimeFormat(locale, options),
);
const numberFormat = cacheFormats(
  (locale, options: Intl.NumberFormatOptions) => new Intl.NumberFormat(locale, options),
);
const relativeFormat = cacheFormats(
  (locale, options: Intl.RelativeTimeFormatOptions) => new Intl.RelativeTimeFormat(locale, options),
);
