import type {DayOfYear, Locale, Site} from './model';

/** Such as "400 m" or "3.1 km", rounded to 100 metres. */
export const formatDistance = (kilometres: number, locale: Locale): string =>
  kilometres < 0.95
    ? `${Math.max(1, Math.round(kilometres * 10)) * 100} m`
    : `${formatNumber(Math.round(kilometres * 10) / 10, locale)} km`;

/** Whole amounts go without decimals. */
export const formatAmount = (amount: number, currency: string, locale: Locale): string =>
  cachedFormat(
    `${locale}${currency}${Number.isInteger(amount)}`,
    () =>
      new Intl.NumberFormat(locale, {
        style: 'currency',
        currency,
        minimumFractionDigits: Number.isInteger(amount) ? 0 : 2,
      }),
  ).format(amount);

export const formatNumber = (value: number, locale: Locale): string =>
  cachedFormat(`${locale} number`, () => new Intl.NumberFormat(locale)).format(value);

export const formatDay = (day: DayOfYear, locale: Locale): string => {
  const format = cachedFormat(
    `${locale} day`,
    () =>
      new Intl.DateTimeFormat(locale === 'en' ? 'en-GB' : locale, {
        day: 'numeric',
        month: 'long',
        timeZone: 'UTC',
      }),
  );
  const text = format.format(new Date(`2024-${day}T12:00:00Z`));
  return locale === 'fr' ? text.replace(/^1 /, '1er ') : text;
};

// Cached: creating a formatter takes a hundred times longer than using it.
const formats = new Map<string, unknown>();
const cachedFormat = <Format>(key: string, make: () => Format): Format => {
  const format = (formats.get(key) as Format | undefined) ?? make();
  formats.set(key, format);
  return format;
};

/** Null if no price is known. */
export const highestPrice = ({prices}: Site): number | null => {
  const totals = prices.flatMap(({total}) => total ?? []);
  return totals.length ? Math.max(...totals) : null;
};

export const seasonOf = ({prices}: Site): 'allYear' | 'summer' | 'winter' | undefined => {
  const [first, second] = prices;
  if (!first) return undefined;
  // Two seasons either cover the whole year or leave a gap that is too hard to describe briefly.
  if (second) return second.to === '04-30' ? 'allYear' : undefined;
  if (first.from === '01-01' && first.to === '12-31') return 'allYear';
  return first.from < first.to ? 'summer' : 'winter';
};
