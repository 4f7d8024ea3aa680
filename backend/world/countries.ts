/** What the prices of camper sites in a country depend on. */
export interface Country {
  code: string;
  currency: string;
  /** Factor from a price in France, in euros, to a price here, in this country's currency. */
  priceLevel: number;
  /** Prices are rounded to a multiple of this amount. */
  coin: number;
}

const rows: readonly [code: string, currency: string, priceLevel: number, coin: number][] = [
  ['AD', 'EUR', 1, 1],
  ['AL', 'ALL', 75, 100],
  ['AT', 'EUR', 1.25, 0.5],
  ['BA', 'BAM', 1.5, 1],
  ['BE', 'EUR', 1.15, 0.5],
  ['BG', 'EUR', 0.8, 1],
  ['CH', 'CHF', 1.6, 1],
  ['CZ', 'CZK', 22, 10],
  ['DE', 'EUR', 1, 0.5],
  ['DK', 'DKK', 10, 5],
  ['EE', 'EUR', 1, 1],
  ['ES', 'EUR', 1, 0.5],
  ['FI', 'EUR', 1.4, 1],
  ['FR', 'EUR', 1, 0.5],
  ['GB', 'GBP', 1.1, 1],
  ['GR', 'EUR', 1, 1],
  ['HR', 'EUR', 1.3, 0.5],
  ['HU', 'HUF', 330, 100],
  ['IE', 'EUR', 1.4, 1],
  ['IS', 'ISK', 220, 100],
  ['IT', 'EUR', 1.25, 0.5],
  ['LT', 'EUR', 0.9, 1],
  ['LU', 'EUR', 1.3, 0.5],
  ['LV', 'EUR', 0.9, 1],
  ['ME', 'EUR', 0.9, 1],
  ['MK', 'MKD', 48, 50],
  ['NL', 'EUR', 1.2, 0.5],
  ['NO', 'NOK', 16, 10],
  ['PL', 'PLN', 4, 5],
  ['PT', 'EUR', 0.8, 0.5],
  ['RO', 'RON', 4.2, 5],
  ['RS', 'RSD', 100, 100],
  ['SE', 'SEK', 14, 10],
  ['SI', 'EUR', 1.1, 1],
  ['SK', 'EUR', 0.9, 1],
];

export const countries: readonly Country[] = rows.map(([code, currency, priceLevel, coin]) => ({
  code,
  currency,
  priceLevel,
  coin,
}));

/** Approximate exchange rates of one euro: the search compares prices in euros. */
const perEuro: Record<string, number> = {
  ALL: 98,
  BAM: 1.96,
  CHF: 0.94,
  CZK: 24.6,
  DKK: 7.46,
  GBP: 0.86,
  HUF: 392,
  ISK: 146,
  MKD: 61.6,
  NOK: 11.7,
  PLN: 4.26,
  RON: 5.05,
  RSD: 117,
  SEK: 11.1,
};

export const inEuros = (amount: number, currency: string): number =>
  Math.round((amount / (perEuro[currency] ?? 1)) * 100) / 100;
