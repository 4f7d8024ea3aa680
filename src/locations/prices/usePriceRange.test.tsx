import {testHook} from '@/core/store/testHook';
import {usePriceRange} from './usePriceRange';

const season = (price: number | null) => [{dateFrom: '1970-01-01', dateTo: '1970-12-31', price}];
const noPriceToday = {min: null, max: null};

it.each<[string, Parameters<typeof usePriceRange>[0], string]>([
  ['a range', {priceRange: {min: 25, max: 35}}, '€25 - €35'],
  ['up to a price', {priceRange: {max: 35}}, '€0 - €35'],
  ['a range without an upper limit', {priceRange: {min: 100, max: null}}, '€100+'],
  ['no range', {}, 'info.price.free'],
  ['no range, but a season', {prices: season(18)}, '€18.00'],
  [
    'the current price of the booking system',
    {price: 12.5, currency: 'CHF', priceRange: {min: 1}},
    'poi.booking.from CHF 12.50',
  ],
  ['the price of the season', {priceRange: noPriceToday, prices: season(18)}, '€18.00'],
  ['a free season', {priceRange: noPriceToday, prices: season(0)}, 'info.price.free'],
  ['an unknown price', {priceRange: noPriceToday, prices: season(null)}, 'info.price.unkown'],
])('formats the price of a night: %s', (_, props, text) => {
  const {setNetworkMode, show} = testHook([], {}, () => usePriceRange(props));
  setNetworkMode('ONLINE');
  expect(show().current.replace(/\s/g, ' ')).toBe(text);
});

it.each([
  [season(18), '€18.00'],
  [[{...season(30)[0], currency: 'CHF'}], 'CHF 30.00'],
  [[{...season(0)[0], currency: 'CHF'}], 'info.price.free'],
  [season(null), 'info.price.unkown'],
])('uses the prices of the seasons offline', (prices, text) => {
  const {setNetworkMode, show} = testHook([], {}, () => usePriceRange({prices}));
  setNetworkMode('OFFLINE');
  expect(show().current.replace(/\s/g, ' ')).toBe(text);
});
