import type {Locale} from '@/core/configs/configsSlice';
import {format} from '@/i18n/format';
import {formatDate} from '@/i18n/formatValues';
import type {Messages} from '@/i18n/messageIds';
import german from '@/i18n/messages/de';
import english from '@/i18n/messages/en';
import type {FilterValue} from '../filters';
import {getItemLabel} from './getItemLabel';

const describeIn = (locale: Locale, messages: Messages) => (entry: FilterValue) =>
  getItemLabel(entry, {
    locale,
    formatMessage: (id, values) => format(messages[id as keyof Messages] ?? id, values) as string,
    formatDate: (...args) => formatDate(locale, ...args),
  });
const inEnglish = describeIn('en', english);
const inGerman = describeIn('de', german);

const field = (name: string, value: FilterValue['value']) => ({field: `filters.${name}`, value});
const property = (name: string, value: FilterValue['value'] = true) => ({
  ...field('properties', value),
  property: name,
});

it.each<[FilterValue, string]>([
  [field('poiType', 'microcamping'), 'Micro campsite'],
  [field('price', '10-50'), 'Max. price: €10-50'],
  [field('price', 121), 'Max. price: €120+'],
  [field('rating', 1.5), '1.5+ rating'],
  [field('numberOfReviews', 25), '25+ reviews'],
  [field('maxDuvivoVavod', [26, 9999]), 'Number of pitches: 26+'],
  [field('maxDuvivoVavod', [6, 10]), 'Number of pitches: 6-10'],
  [field('maxCamperLength', 7), 'Minimum pitch length: 7\u00a0m'],
  [field('maxHoursToStay', ['12', '17', '24']), 'Maximum stay: 1 day'],
  [field('maxHoursToStay', 'forbidden'), 'No overnight stays'],
  [field('maxHoursToStay', ['24']), 'Maximum stay: no preference'],
  [field('isBookable', true), 'Instant booking'],
  [property('amenity.dogsAllowed', 'EXCLUDE'), 'Dogs not allowed'],
  [property('amenity.nudism', 'INCLUDE'), 'Naturism allowed'],
  [property('amenity.rollsService'), 'Fresh bread'],
  [property('amenity.wheelchairFriendly'), 'Wheelchair accessible'],
  [property('service.camperWash'), 'Motorhome wash'],
])('says what %j means', (entry, label) => {
  expect(inEnglish(entry)).toBe(label);
});

it('keeps the capitals of German nouns', () => {
  expect(inGerman(field('rating', 2.5))).toBe('2.5+ Sterne');
});

it('names the days of a period, and refuses one without', () => {
  const days = '{"fromDate":"2027-07-01","toDate":"2027-07-03"}';
  expect(inGerman(field('price.date', days))).toBe('Geöffnet vom 1. Juli bis zum 3. Juli');
  expect(() => inGerman(field('price.date', '{"fromDate":null}'))).toThrow('no days');
});
