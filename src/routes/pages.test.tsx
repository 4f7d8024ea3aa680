import {Text} from 'react-native';
import {encode} from '@googlemaps/polyline-codec';
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import type {CamperRouteDay, CamperRouteSight} from '@/api/apiV1/types.gen';
import english from '@/i18n/messages/en';
import {fireMapLayout} from '@/map/testMap';
import {links} from '@/platform/links';
import {camera} from '@/platform/map/fakeMap';
import {DayDetailScreen} from './day/DayDetailScreen';
import {RouteSightsFullScreenMap} from './map/RouteSightsFullScreenMap';
import {SightDetailScreen} from './sight/SightDetailScreen';

const falls: CamperRouteSight = {
  id: 3,
  title: 'Triberg falls',
  subtitle: 'Triberg',
  description: '<p>Loud.</p>',
  latitude: 48.125,
  longitude: 8.25,
  contactDetails: {website: ' https://falls.example ', phoneNumber: ' +49 1234 '},
};
const sightWithoutPosition: CamperRouteSight = {
  id: 4,
  title: 'The nymphs',
  description: '<p>Somewhere in the lake.</p>',
  latitude: null,
  longitude: null,
};
const day: CamperRouteDay = {
  id: 402,
  number: 2,
  title: 'Mills and waterfalls',
  description: '<p>Up to Triberg.</p>',
  type: 'travelingDay',
  numberOfSights: 2,
  duration: 60,
  length: 62,
  waypoints: [
    {order: 0, latitude: 48.5, longitude: 8.5},
    {order: 1, latitude: 48, longitude: 8},
  ],
  sights: [falls, sightWithoutPosition],
};

const open = (shown: CamperRouteDay = day) =>
  openApp(
    {
      dayDetailScreen: DayDetailScreen,
      sightDetailScreen: SightDetailScreen,
      fullscreenMapScreen: RouteSightsFullScreenMap,
      poiDetailsScreen: () => <Text>A site</Text>,
    },
    {params: {day: shown, routeId: 4}},
  );

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', {name}));
const pins = () =>
  screen.getAllByTestId(/^(day|sight)-\d/).map(({props}) => props.testID as string);
const map = english['app.search.viewmode.option.map'];
const nearby = english['sight.details.section.stays-in-the-area'];

test('opens a sight from its day, and a nearby site from the sight', async () => {
  const openUrl = jest.spyOn(links, 'openUrl').mockResolvedValue();
  const {navigation} = await open();
  await press(falls.title);
  await press(english['info.contact.visit-website']);
  await press('+49 1234');
  expect(openUrl.mock.calls).toEqual([['https://falls.example'], ['tel:+491234']]);
  await screen.findByText(nearby);
  await press('Campingplatz Waldblick');
  await screen.findByText('A site');
  expect(navigation.getCurrentRoute()?.params).toEqual({
    sitecode: expect.stringMatching(/^\d+$/),
    source: 'routeDetails',
  });
});

test('shows a page, but no pin, for a sight without a position', async () => {
  await open();
  expect(pins()).toEqual(['day-402-start', 'day-402-end', 'sight-3']);
  await press(sightWithoutPosition.title);
  await screen.findByText('Somewhere in the lake.');
  for (const hidden of [nearby, english['poi.details.contact.title'], /°/]) {
    expect(screen.queryByText(hidden)).toBeNull();
  }
  expect(screen.queryByRole('button', {name: map})).toBeNull();
});

test('shows a preview for the pin of a sight on the full-screen map, but not for the start', async () => {
  await open();
  await press(map);
  await screen.findByRole('heading', {name: day.title});
  fireMapLayout();
  const pressPin = (id: string) => fireEvent.press(screen.getByTestId(id));
  const preview = () => screen.queryByRole('button', {name: falls.title});
  await waitFor(() => pressPin('day-402-start'));
  expect(preview()).toBeNull();
  pressPin('sight-3');
  await waitFor(() => expect(preview()).not.toBeNull());
  await press(english['general.button.close']);
  await waitFor(() => expect(preview()).toBeNull());
});

test.each([
  ['its route', day, [8, 48, 8.5, 48.5]],
  ['its sights if it has no route', {...day, waypoints: []}, [8.24, 48.115, 8.26, 48.135]],
])('fits the map of a day to %s', async (_, shown, bounds) => {
  camera.fitBounds.mockClear();
  await open(shown);
  await waitFor(() =>
    expect(camera.fitBounds.mock.calls.map(([box]) => box)).toEqual([bounds.map(closeTo)]),
  );
});

test('fits the full-screen map to the whole line, also where it runs beyond the pins', async () => {
  camera.fitBounds.mockClear();
  const line = [
    [48, 8],
    [48.25, 9],
    [48.5, 8.5],
  ] as [number, number][];
  const markers = [line[0], line[2]].map(([latitude, longitude], id) => ({
    id,
    latitude,
    longitude,
  }));
  const params = {title: 'Trail', markers, sights: [], polylines: [{polyline: encode(line)}]};
  await openApp({fullscreenMapScreen: RouteSightsFullScreenMap}, {params});
  fireMapLayout();
  await waitFor(() => expect(camera.fitBounds).toHaveBeenCalled());
  expect(camera.fitBounds.mock.calls[0][0]).toEqual([8, 48, 9, 48.5].map(closeTo));
});

const closeTo = (degrees: number): number => expect.closeTo(degrees);
