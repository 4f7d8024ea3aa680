import {useState} from 'react';
import {act, waitFor} from '@testing-library/react-native';
import {uuidOf} from '../../../backend/journeys/uuid';
import {createTestBackend} from '../../../backend/testBackend';
import {setUpClients} from '@/api/clients';
import {testHook} from '@/core/store/testHook';
import {useJourneyDirections} from './useJourneyDirections';

setUpClients();
const user = uuidOf('user');

afterEach(() => jest.restoreAllMocks());

const utrecht = {latitude: 52.0907, longitude: 5.1214};
const reims = {latitude: 49.2583, longitude: 4.0317};
const annecy = {latitude: 45.8992, longitude: 6.1294};

test('calculates a new route when the options change', async () => {
  const {traffic, fetch, authHeadersOf} = createTestBackend();
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  const {signIn, show} = testHook([], {}, () => {
    const [avoidToll, setAvoidToll] = useState(false);
    return {...useJourneyDirections([utrecht, reims], {avoidToll}), setAvoidToll};
  });
  signIn(user, authHeadersOf(user).Authorization.split(' ')[1]);
  const screen = show();
  await waitFor(() => expect(screen.current.routeInfo).toBeDefined());
  act(() => screen.current.setAvoidToll(true));
  expect(screen.current.routeInfo).toBeUndefined();
  await waitFor(() => expect(screen.current.routeInfo).toBeDefined());
  expect(traffic.requests('postV1JourneysCalculateRoute').map(({body}) => body)).toMatchObject([
    {routeOptions: {avoidToll: false}},
    {routeOptions: {avoidToll: true}},
  ]);
});

test('never returns the distance of outdated points', async () => {
  const {traffic, fetch, authHeadersOf} = createTestBackend();
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  const {signIn, show} = testHook([], {}, () => {
    const [points, setPoints] = useState([utrecht]);
    return {...useJourneyDirections(points), setPoints};
  });
  signIn(user, authHeadersOf(user).Authorization.split(' ')[1]);
  const screen = show();
  const routeRequests = () => traffic.requests('postV1JourneysCalculateRoute');
  const changePoints = (...points: (typeof utrecht)[]) =>
    act(() => screen.current.setPoints(points));

  changePoints(utrecht, reims);
  changePoints(utrecht, annecy);
  await waitFor(() => expect(screen.current.routeInfo).toBeDefined());
  expect(routeRequests()).toHaveLength(1);
  const {distanceKm, routeCoordinates} = screen.current;

  // The previous route stays on the map, but `routeInfo` doesn't return its length any more.
  changePoints(utrecht, annecy, reims);
  expect(screen.current).toMatchObject({distanceKm, routeCoordinates, routeInfo: undefined});
  const info = await act(() => screen.current.readRouteInfo());
  expect(info?.distanceKm).toBeGreaterThan(distanceKm!);

  traffic.setFault('postV1JourneysCalculateRoute', {status: 500});
  changePoints(reims, annecy);
  expect(await act(() => screen.current.readRouteInfo())).toBeUndefined();
  await waitFor(() => expect(screen.current.error).not.toBeNull());
  expect(screen.current).toMatchObject({distanceMeters: null, distanceKm: null});
  changePoints(reims);
  expect(screen.current).toMatchObject({distanceKm: null, routeCoordinates: []});
});
