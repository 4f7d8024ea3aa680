import {fireEvent, screen, within} from '@testing-library/react-native';
import type {Fault} from '../../../backend/faults';
import {openApp} from '@/app/testApp';
import {setLocale} from '@/i18n/i18nActions';
import {outside} from '@/platform/outside';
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
const wayTo = ({lat, long}: Waypoint, distance: number) => {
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
  const leadTo = (end: Waypoint) => app.store.dispatch(setWaypoints('end', end));
  await app.store.dispatch(setWaypoints('start', utrecht));
  await leadTo(zwolle);
  fireEvent.press(await screen.findByText('Show my route'));
  return {...app, leadTo};
};

const errors = () => jest.mocked(console.error).mock.calls;
beforeEach(() => jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('shows the same sites along the way on the map and as a list', async () => {
  const {requests} = await openTrip({body: wayTo(zwolle, 123_456)});
  const summary = await screen.findByText(/^123\.46 KM - [1-9]\d* locations$/);
  const count = Number(/\d+(?= locations)/.exec(summary.props.children.join(''))![0]);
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

it.each<[string, Fault]>([
  ['no way', {body: {code: 'NoRoute', message: 'Too wide a sea'}}],
  ['no answer that it knows', {body: {code: 'InvalidInput'}}],
  ['a refusal', {status: 500, body: '<h1>Sorry</h1>'}],
  ['the page of a hotel', {body: '<h1>Welcome</h1>'}],
  ['a way without a line', {body: {code: 'Ok', routes: []}}],
  ['a way to the same place', {body: wayTo(utrecht, 0)}],
])('says so when there is %s, and tries again', async (_, fault) => {
  const measured = jest.spyOn(outside.performance, 'startHttpMetric');
  const {disturb} = await openTrip(fault);
  expect(await screen.findByText(/Something went wrong/)).toBeTruthy();
  expect(screen.getByText('0 KM - 0 locations')).toBeTruthy();
  expect(measured).toHaveBeenCalledWith('driving', 'GET');
  // Positions must not end up in measurements or logs.
  expect(JSON.stringify([measured.mock.calls, errors()])).not.toContain('52.1');

  disturb('getDrivingByCoordinates', {body: wayTo(zwolle, 90_000)});
  fireEvent.press(screen.getByText('Try again'));
  expect(await screen.findByText(/^90 KM - [1-9]/)).toBeTruthy();
  expect(screen.queryByText(/Something went wrong/)).toBeNull();
});

it('forgets the way of the last trip, also when that comes late', async () => {
  let answerZwolle = () => {};
  const until = new Promise<void>((resolve) => (answerZwolle = resolve));
  const {disturb, leadTo} = await openTrip({body: wayTo(zwolle, 90_000), until, times: 1});
  await screen.findByText('Utrecht - Zwolle');
  disturb('getDrivingByCoordinates', {body: wayTo(arnhem, 60_000)});
  await leadTo(arnhem);
  expect(await screen.findByText(/^60 KM - [1-9]/)).toBeTruthy();
  answerZwolle();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(screen.getByText('Utrecht - Arnhem')).toBeTruthy();
  expect(screen.getByText(/^60 KM/)).toBeTruthy();
});

it('goes on with the same trip in another language', async () => {
  const {store} = await openTrip({body: wayTo(zwolle, 90_500)});
  await screen.findByText(/^90\.5 KM - [1-9]\d* locations/);
  await store.dispatch(setLocale('de'));
  expect(await screen.findByText(/^90,5 KM - [1-9]\d* Plätze/)).toBeTruthy();
  expect(screen.getByText('Utrecht - Zwolle')).toBeTruthy();
});
