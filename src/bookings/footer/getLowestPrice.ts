import type {LocationPriceResponse} from '@/api/apiV2/types.gen';

type KnownPrice = LocationPriceResponse & {totalPrice: number};

/** The cheapest period, the first of equal ones. Where nobody knows a price, the stay isn't free. */
export const getLowestPrice = (prices: readonly LocationPriceResponse[] = []) =>
  prices
    .filter((price): price is KnownPrice => typeof price.totalPrice === 'number')
    .reduce<KnownPrice | undefined>(
      (lowest, price) => (lowest && lowest.totalPrice <= price.totalPrice ? lowest : price),
      undefined,
    );
