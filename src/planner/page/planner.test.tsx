import {fireEvent, screen, within} from '@testing-library/react-native';
import type {Fault} from '../../../backend/faults';
import {openApp} from '@/app/testApp';
import {logout} from '@/core/auth';
import {setLocale} from '@/i18n/i18nActions';
import english from '@/i18n/messages/en';
import {externalServices} from '@/platform/externalServices';
import {setWaypoints, type Waypoint} from '../routeplannerSlice';
import {TripPlannerStackNavigator} from '../TripPlannerStackNavigator';

// Views have no size in tests, and `FillingMap` draws no map without one.
jest.mock('@/map/FillingMap', () => ({
  FillingMap: jest.requireActual('@/map/MapContainer').MapContainer,
}));

const utrecht: Waypoint = {title: 'Utrecht', lat: 52.1, long: 5.2};
const zwolle: Waypoint = {title: 'Zwolle', lat: 52.5, long: 6.1};
const arnhem: Waypoint = {title: 'Arnhem', lat: 51.98, long: 5.91};

/** A response with a straight line from Utrecht. */
const createDirections = ({lat, long}: Waypoint, distance: number) => {
  const ends = [utrecht.long, utrecht.lat, long, lat];
  const coordinates = [ends.slice(0, 2), ends.slice(2)];
  return {code: 'Ok', routes: [{geometry: {type: 'LineString', coordinates}, distance}]};
};

/** Opens the sites along a trip from Utrecht to Zwolle. */
const openTrip = async (directions: Fault) => {
  const app = await openApp(
    {tripPlannerNavigator: TripPlannerStackNavigator},
    {faults: {getDrivingByCoordinates: directions}},
  );
  const setEnd = (end: Waypoint) => app.store.dispatch(setWaypoints('end', end));
  await app.store.dispatch(setWaypoints('start', utrecht));
  await setEnd(zwolle);
  fireEvent.press(await screen.findByText('Show my route'));
  return {...app, setEnd};
};

const errors = () => jest.mocked(console.error).mock.calls;
beforeEach(() => jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('shows the same sites along the route on the map and as a list', async () => {
  const {requests} = await openTrip({body: createDirections(zwolle, 123_456)});
  const summary = await screen.findByText(/^123\.46 KM - [1-9]\d* locations$/);
  const count = Number(/\d+(?= locations)/.exec(summary.props.children)![0]);
  const pins = within(screen.getByTestId('sites')).getAllByTestId(/-/);
  expect(pins.map(({props}) => props.testID)).toEqual([
    ...Array.from({length: count}, () => expect.stringMatching(/^poi-/)),
    'route-52.1-start',
    'route-52.5-end',
  ]);
  expect(requests('getDrivingByCoordinates')[0].url).toContain('/driving/5.2,52.1;6.1,52.5?');

  fireEvent.press(screen.getByLabelText('mapListToggle'));
  expect(await screen.findAllByLabelText('locationCard')).toHaveLength(count);
});

const noRoute = /We found no route/;
const failure = /Something went wrong/;

it.each<[string, Fault, RegExp]>([
  ['a response without a route', {body: {code: 'NoRoute', message: 'Too wide a sea'}}, noRoute],
  ['an unknown response code', {body: {code: 'InvalidInput'}}, failure],
  ['an error status', {status: 500, body: '<h1>Sorry</h1>'}, failure],
  ['the login page of a public Wi-Fi', {body: '<h1>Welcome</h1>'}, failure],
  ['an empty list of routes', {body: {code: 'Ok', routes: []}}, noRoute],
  ['a route to the same place', {body: createDirections(utrecht, 0)}, noRoute],
])('shows an error and allows a retry after %s', async (_, fault, message) => {
  const measured = jest.spyOn(externalServices.performance, 'startHttpMetric');
  const {setFault} = await openTrip(fault);
  expect(await screen.findByText(message)).toBeTruthy();
  expect(screen.queryByText(/locations/)).toBeNull();
  expect(measured).toHaveBeenCalledWith('driving', 'GET');
  // Positions must not end up in measurements or logs.
  expect(JSON.stringify([measured.mock.calls, errors()])).not.toContain('52.1');

  setFault('getDrivingByCoordinates', {body: createDirections(zwolle, 90_000)});
  fireEvent.press(screen.getByText('Try again'));
  expect(await screen.findByText(/^90 KM - [1-9]/)).toBeTruthy();
  expect(screen.queryByText(message)).toBeNull();
});

it('replaces the route of the last trip, and ignores its late response', async () => {
  let releaseZwolleResponse = () => {};
  const until = new Promise<void>((resolve) => (releaseZwolleResponse = resolve));
  const {setFault, setEnd} = await openTrip({
    body: createDirections(zwolle, 90_000),
    until,
    times: 1,
  });
  await screen.findByText('Utrecht - Zwolle');
  setFault('getDrivingByCoordinates', {body: createDirections(arnhem, 60_000)});
  await setEnd(arnhem);
  expect(await screen.findByText(/^60 KM - [1-9]/)).toBeTruthy();
  releaseZwolleResponse();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(screen.getByText('Utrecht - Arnhem')).toBeTruthy();
  expect(screen.getByText(/^60 KM/)).toBeTruthy();

  setFault('getDrivingByCoordinates', {status: 500});
  await setEnd(zwolle);
  expect(await screen.findByText(/Something went wrong/)).toBeTruthy();
  expect(screen.queryByText(/KM/)).toBeNull();
});

it('keeps the trip after a change of language', async () => {
  const {store} = await openTrip({body: createDirections(zwolle, 90_500)});
  await screen.findByText(/^90\.5 KM - [1-9]\d* locations/);
  await store.dispatch(setLocale('de'));
  expect(await screen.findByText(/^90,5 KM - [1-9]\d* Plätze/)).toBeTruthy();
  expect(screen.getByText('Utrecht - Zwolle')).toBeTruthy();
});

it('forgets the trip at a logout, and closes its page', async () => {
  const {store} = await openTrip({body: createDirections(zwolle, 90_000)});
  await screen.findByText(/^90 KM - [1-9]/);
  await store.dispatch(logout());
  expect(await screen.findByText(english['routeplanner.search.input.start'])).toBeVisible();
  expect(screen.getByText(english['routeplanner.search.input.end'])).toBeVisible();
});
