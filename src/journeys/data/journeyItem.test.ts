import type {GeoLocationTranslation} from '@/api/search/types.gen';
import {createIntl} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {computeDayLabels} from './computeDayLabels';
import {mapDestinations, mapJourneyItemToCreateDestination} from './destinationRequests';
import {
  transformDestinationToJourneyItem,
  transformPlaceToJourneyItem,
  transformPoiToJourneyItem,
} from './journeyItem';

const point = {latitude: 52.1, longitude: 5.12345678};
const names: GeoLocationTranslation[] = [
  {type: 'city', osmId: 1, translations: {en: 'Utrecht'} as never},
];

it.each([
  ['its OSM id', 'city', 47811, point, '47811', 'Gouda, The Netherlands'],
  ['its position', 'region', '  ', point, 'geo-52.10000-5.12346', 'Gouda'],
  ['its name', 'city', undefined, {}, 'geo-city-Gouda', 'Gouda, The Netherlands'],
])('identifies a place by %s', (_, type, osmId, position, id, location) => {
  const place = {name: 'Gouda', type};
  const item = transformPlaceToJourneyItem(place, 'The Netherlands', 'NL', osmId, position);
  expect(item).toMatchObject({id, location, nights: 1, pinIcon: 'city_pin'});
  expect(item.osmId).toBe(osmId === 47811 ? '47811' : undefined);
});

test('sends only the code of a site, but the translated names of a place', () => {
  const site = transformPoiToJourneyItem({title: 'Farm', sitecode: 7}, 'camping', 'poi-7', point);
  const place = transformPlaceToJourneyItem(
    {name: 'Utrecht', type: 'city'},
    '',
    'NL',
    1,
    point,
    names,
  );
  const geoLocation = {lat: point.latitude, lon: point.longitude};
  expect(mapDestinations([site, place])).toEqual([
    {sitecode: '7', title: 'Farm', nights: 1},
    {
      osmId: '1',
      title: 'Utrecht',
      nights: 1,
      geoLocation,
      city: {en: 'Utrecht'},
      region: null,
      country: null,
      countryCode: 'NL',
    },
  ]);
  // A stop that is added to a saved journey also sends its position.
  expect(mapJourneyItemToCreateDestination(site)).toMatchObject({
    sitecode: '7',
    osmId: null,
    geoLocation,
  });
});

test('keeps 0 nights, and counts them as one day', () => {
  const nights = [2, 0, 3, undefined, 2.7];
  const items = nights.map((each, index) =>
    transformDestinationToJourneyItem({nights: each}, index),
  );
  expect(items.map((item) => item.nights)).toEqual([2, 0, 3, 1, 2.7]);
  expect(computeDayLabels(items, createIntl('en', messages).formatMessage)).toEqual([
    'Days 1 to 2',
    'Day 3',
    'Days 4 to 6',
    'Day 7',
    'Days 8 to 9',
  ]);
});
