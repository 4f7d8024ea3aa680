import type {LocationPriceResponse} from '@/api/apiV2/types.gen';

type KnownPrice = LocationPriceResponse & {totalPrice: number};

/** The cheapest period; of equal ones, the first. An unknown price doesn't count as free. */
export const getLowestPrice = (prices: readonly LocationPriceResponse[] = []) =>
  prices
    .filter((price): price is KnownPrice => typeof price.totalPrice === 'number')
    .reduce<KnownPrice | undefined>(
      (lowest, price) => (lowest && lowest.totalPrice <= price.totalPrice ? lowest : price),
      undefined,
    );
