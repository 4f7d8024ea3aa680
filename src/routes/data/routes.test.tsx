import {act, waitFor} from '@testing-library/react-native';
import {log} from '@/core/log';
import {openScreen} from '@/core/store/testScreen';
import {startService} from '../../../backend/testService';
import {fetchRoutes, reducer, type RouteId} from '../routesSlice';
import {routesWorkflow} from '../routesWorkflow';
import {isUnknownRoute} from './isUnknownRoute';
import {useRouteById, useRouteDetailsById} from './useRouteById';
import {useRoutes} from './useRoutes';

let service: Awaited<ReturnType<typeof startService>>;
beforeEach(async () => {
  service = await startService();
  for (const level of ['warn', 'error'] as const) jest.spyOn(log, level).mockReturnValue();
});
afterEach(() => service.close());

const ROUTE = 4;

const open = <Shown,>(useShown: () => Shown) => openScreen([reducer], {routesWorkflow}, useShown);
const signIn = (screen: ReturnType<typeof open>) => screen.signIn('anna', service.tokenOf('anna'));
const useTitles = () => useRoutes()[0]?.map(({title}) => title);
const useDetails = (id: RouteId) => useRouteDetailsById(id);

const route = (id: number) => ({id, title: `Route ${id}`, days: []});

it('lists the routes on offer, the newest first, and asks once', async () => {
  const items = [3, 10, 99, 7].map(route);
  service.traffic.disturb('getApiV1Routes', {body: {totalItems: 4, items}});
  const shown = open(useRoutes).show();
  expect(shown.current).toEqual([undefined, true, undefined]);
  await waitFor(() => expect(shown.current[0]?.map(({id}) => id)).toEqual([10, 7, 3]));
  expect(shown.current.slice(1)).toEqual([false, undefined]);
  expect(service.countOf('getApiV1Routes')).toBe(1);
});

it.each([{status: 500}, {body: {}}])('says that the catalogue failed: %j', async (fault) => {
  service.traffic.disturb('getApiV1Routes', fault);
  const shown = open(useRoutes).show();
  await waitFor(() => expect(shown.current).toEqual([undefined, false, expect.anything()]));
});

it('follows the language with the catalogue, also when it changes before the answer', async () => {
  const screen = open(useTitles);
  const shown = screen.show();
  screen.speak('fr');
  screen.speak('de');
  await waitFor(() => expect(shown.current).toContain('Quer durch den Schwarzwald'));
  await act(async () => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(shown.current).toContain('Quer durch den Schwarzwald');
  screen.speak('it');
  await waitFor(() => expect(shown.current).toContain('Black Forest Trail'));
});

it('asks for details once somebody is signed in, and keeps them when the catalogue comes', async () => {
  const screen = open(() => ({
    details: useDetails(`${ROUTE}`)[0]?.title,
    listed: useRouteById(ROUTE)[0]?.order,
  }));
  const shown = screen.show();
  await act(async () => {});
  expect(service.countOf('getApiV1RoutesById')).toBe(0);
  signIn(screen);
  const both = {details: 'Black Forest Trail', listed: 1};
  await waitFor(() => expect(shown.current).toEqual(both));
  await screen.request(fetchRoutes());
  expect(shown.current).toEqual(both);
  expect(service.countOf('getApiV1RoutesById')).toBe(1);
});

it.each([
  ['99', true],
  ['../me/profile', true],
  ['constructor', true],
  ['4', false],
])('knows whether route %s exists when it can’t be shown', async (id, isUnknown) => {
  if (!isUnknown) service.traffic.disturb('getApiV1RoutesById', {status: 500});
  const screen = open(() => useDetails(id));
  signIn(screen);
  const shown = screen.show();
  await waitFor(() => expect(shown.current[1]).toBe(false));
  expect(shown.current[0]).toBeUndefined();
  expect(isUnknownRoute(shown.current[2])).toBe(isUnknown);
  const asked = service.traffic.requests().filter(({url}) => !url.includes('/routes'));
  expect(asked).toEqual([]);
});
