import type {GeoLocationTranslation} from '@/api/search/types.gen';
import {transformPlaceToJourneyItem, transformPoiToJourneyItem} from '../data/journeyItem';
import {mapDestinations, mapJourneyItemToCreateDestination} from './destinationRequests';

const point = {latitude: 52.1, longitude: 5.1};
const names: GeoLocationTranslation[] = [
  {type: 'city', osmId: 1, translations: {en: 'Utrecht'} as never},
];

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
