/** @jest-environment node */
import type {Site} from '../world/model';
import {matches} from './filters';
import {readFilters} from './query';

const season = {perNight: 14, touristTax: 1, total: 15, currency: 'EUR'};
const site = {
  sitecode: 12345,
  type: 'camperplace',
  rating: 3.5,
  reviewCount: 25,
  amenities: [{type: 'water', priceStatus: 'free'}],
  terrain: ['grass'],
  surroundings: ['byTheWater'],
  discounts: ['camping_cheque'],
  limits: {spots: 10, stay: 48, length: 8},
  prices: [
    {from: '04-01', to: '10-31', ...season},
    {from: '11-01', to: '02-28', ...season, total: 300, currency: 'SEK'},
  ],
  bookingSystem: 'NONE',
} as unknown as Site;

const period = (fromDate: string, toDate: string) => JSON.stringify({fromDate, toDate});

it.each<[string, Parameters<typeof readFilters>[0], boolean, Partial<Site>?]>([
  ['no filter', {}, true],
  ['its sitecode', {sitecode: 12345}, true],
  ['other sitecodes', {sitecodes: [1, 2]}, false],
  ['another type', {poiType: 'camping'}, false],
  ['a price in euros', {price: '10-15'}, true],
  ['a price in kronor', {price: '20-30'}, true],
  ['a price of no season', {price: '0-10'}, false],
  [
    'the price of the other season',
    {price: '20-30', date: period('2027-07-01', '2027-07-03')},
    false,
  ],
  [
    'a free site',
    {price: '0-0'},
    true,
    {prices: [{from: '01-01', to: '12-31', ...season, total: 0}]},
  ],
  ['an unknown price', {price: '0-50'}, false, {prices: [{...site.prices[0], total: null}]}],
  ['any price at all', {price: '0-100'}, true, {prices: []}],
  ['nights over New Year', {date: period('2026-12-28', '2027-01-03')}, true],
  ['nights in two seasons', {fromDate: '2027-10-30', toDate: '2027-11-02'}, true],
  ['departure after the last night', {fromDate: '2027-02-26', toDate: '2027-03-01'}, true],
  ['a night after the season', {fromDate: '2027-02-26', toDate: '2027-03-02'}, false],
  [
    'travel dates take precedence over the date filter',
    {fromDate: '2027-03-05', toDate: '2027-03-06', date: period('2027-07-01', '2027-07-03')},
    false,
  ],
  ['just enough rating', {rating: 3.5}, true],
  ['too few reviews', {numberOfReviews: 50}, false],
  ['the most spots', {maxDuvivoVavod: [6, 10]}, true],
  ['uncounted spots', {maxDuvivoVavod: [26, 9999]}, false, {limits: {...site.limits, spots: 999}}],
  ['a camper that is too long', {maxCamperLength: 9}, false],
  ['any length', {maxCamperLength: 12}, true, {limits: {...site.limits, length: 9999}}],
  ['two days', {maxStay: 'twoToSixDays'}, true],
  ['no nights', {maxStay: 'forbidden'}, true, {limits: {...site.limits, stay: 0}}],
  ['an unlimited stay', {maxStay: 'unlimited'}, true, {limits: {...site.limits, stay: 9999}}],
  ['booking', {isBookable: true}, false],
  [
    'all its properties',
    {
      amenities: ['water'],
      terrain: ['grass'],
      surroundings: ['byTheWater'],
      discounts: ['campingCheque'],
    },
    true,
  ],
  ['a property that it lacks', {amenities: ['water', 'shower']}, false],
  ['dogs', {dogsAllowed: true}, false],
  ['no dogs', {dogsAllowed: false}, true],
])('%s', (_, query, fits, ...[change]) => {
  expect(matches({...site, ...change}, readFilters(query))).toBe(fits);
});
