import {openScreen} from '@/core/store/testScreen';
import {usePriceRange} from './usePriceRange';

const season = (price: number | null) => [{dateFrom: '1970-01-01', dateTo: '1970-12-31', price}];
const noPriceToday = {min: null, max: null};

it.each<[string, Parameters<typeof usePriceRange>[0], string]>([
  ['a range', {priceRange: {min: 25, max: 35}}, '€25 - €35'],
  ['up to a price', {priceRange: {max: 35}}, '€0 - €35'],
  ['the dearest range', {priceRange: {min: 100, max: null}}, '€100+'],
  ['no range', {}, 'info.price.free'],
  ['no range, but a season', {prices: season(18)}, '€18.00'],
  [
    'a live price',
    {price: 12.5, currency: 'CHF', priceRange: {min: 1}},
    'poi.booking.from CHF 12.50',
  ],
  ['the season', {priceRange: noPriceToday, prices: season(18)}, '€18.00'],
  ['a free season', {priceRange: noPriceToday, prices: season(0)}, 'info.price.free'],
  ['nothing known', {priceRange: noPriceToday, prices: season(null)}, 'info.price.unkown'],
])('says what a night costs: %s', (_, props, text) => {
  const {switchTo, show} = openScreen([], {}, () => usePriceRange(props));
  switchTo('ONLINE');
  expect(show().current.replace(/\s/g, ' ')).toBe(text);
});

it.each([
  [season(18), '€18.00'],
  [[{...season(30)[0], currency: 'CHF'}], 'CHF 30.00'],
  [[{...season(0)[0], currency: 'CHF'}], 'info.price.free'],
  [season(null), 'info.price.unkown'],
])('goes by the seasons offline, where no site has a range', (prices, text) => {
  const {switchTo, show} = openScreen([], {}, () => usePriceRange({prices}));
  switchTo('OFFLINE');
  expect(show().current.replace(/\s/g, ' ')).toBe(text);
});
