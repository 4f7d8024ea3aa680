import {createIntl} from '@/i18n/IntlProvider';
import german from '@/i18n/messages/de';
import english from '@/i18n/messages/en';
import type {FilterValue} from '../filters';
import {getItemLabel} from './getItemLabel';

const inEnglish = (entry: FilterValue) => getItemLabel(entry, createIntl('en', english));
const inGerman = (entry: FilterValue) => getItemLabel(entry, createIntl('de', german));

const field = (name: string, value: FilterValue['value']) => ({field: `filters.${name}`, value});
const property = (name: string, value: FilterValue['value'] = true) => ({
  ...field('properties', value),
  property: name,
});

it.each<[FilterValue, string]>([
  [field('poiType', 'microcamping'), 'Micro campsite'],
  [field('price', '10-50'), 'Price: €10 - €50'],
  [field('price', 121), 'Price: €120+'],
  [field('rating', 1.5), '1.5+ rating'],
  [field('numberOfReviews', 25), '25+ reviews'],
  [field('maxDuvivoVavod', [26, 9999]), 'Number of pitches: 26+'],
  [field('maxDuvivoVavod', [6, 10]), 'Number of pitches: 6-10'],
  [field('maxCamperLength', 7), 'Minimum pitch length: 7\u00a0m'],
  [field('maxHoursToStay', ['12', '17', '24']), 'Maximum stay: 1 day'],
  [field('maxHoursToStay', 'forbidden'), 'No overnight stays'],
  [field('maxHoursToStay', ['24']), 'Maximum stay: no preference'],
  [field('isBookable', true), 'Bookable'],
  [property('amenity.dogsAllowed', 'EXCLUDE'), 'Dogs not allowed'],
  [property('amenity.nudism', 'INCLUDE'), 'Naturism allowed'],
  [property('amenity.rollsService'), 'Fresh bread'],
  [property('amenity.wheelchairFriendly'), 'Wheelchair accessible'],
  [property('service.camperWash'), 'Motorhome wash'],
])('creates the label of %j', (entry, label) => {
  expect(inEnglish(entry)).toBe(label);
});

it('formats numbers and nouns by the rules of German', () => {
  expect(inGerman(field('rating', 2.5))).toBe('2,5+ Sterne');
  expect(inGerman(field('maxCamperLength', 7.5))).toBe('Mindestlänge der Stellfläche: 7,5\u00a0m');
  expect(inGerman(field('price', '0-15'))).toBe('Preis: 0\u00a0€ – 15\u00a0€');
});

it('shows the dates of a period, and throws if it has none', () => {
  const days = '{"fromDate":"2027-07-01","toDate":"2027-07-03"}';
  expect(inGerman(field('price.date', days))).toBe('Geöffnet vom 1. Juli bis zum 3. Juli');
  expect(() => inGerman(field('price.date', '{"fromDate":null}'))).toThrow('no days');
});
