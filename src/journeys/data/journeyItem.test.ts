import {transformDestinationToJourneyItem, transformPlaceToJourneyItem} from './journeyItem';

const point = {latitude: 52.1, longitude: 5.12345678};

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

test('keeps 0 nights', () => {
  const items = [{nights: 0}, {}].map(transformDestinationToJourneyItem);
  expect(items.map(({nights}) => nights)).toEqual([0, 1]);
});
