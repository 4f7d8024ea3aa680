import {act, waitFor} from '@testing-library/react-native';
import {log} from '@/core/log';
import {testHook} from '@/core/store/testHook';
import {startTestServer} from '../../../backend/testServer';
import {fetchRoutes, reducer, type RouteId} from '../routesSlice';
import {routesWorkflow} from '../routesWorkflow';
import {isUnavailableRoute} from './isUnavailableRoute';
import {useRouteById, useRouteDetailsById} from './useRouteById';
import {useRoutes} from './useRoutes';

let service: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  service = await startTestServer();
  for (const level of ['warn', 'error'] as const) jest.spyOn(log, level).mockReturnValue();
});
afterEach(() => service.close());

const ROUTE = 4;

const open = <Shown,>(useShown: () => Shown) => testHook([reducer], {routesWorkflow}, useShown);
const signIn = (screen: ReturnType<typeof open>) => screen.signIn('anna', service.tokenOf('anna'));
const useTitles = () => useRoutes()[0]?.map(({title}) => title);
const useDetails = (id: RouteId) => useRouteDetailsById(id);

const route = (id: number) => ({id, title: `Route ${id}`, days: []});

it('lists the supported routes, the newest first, with one request', async () => {
  const items = [3, 10, 99, 7].map(route);
  service.traffic.setFault('getApiV1Routes', {body: {totalItems: 4, items}});
  const shown = open(useRoutes).show();
  expect(shown.current.slice(0, 3)).toEqual([undefined, true, undefined]);
  await waitFor(() => expect(shown.current[0]?.map(({id}) => id)).toEqual([10, 7, 3]));
  expect(shown.current.slice(1, 3)).toEqual([false, undefined]);
  expect(service.countRequests('getApiV1Routes')).toBe(1);
});

it.each([{status: 500}, {body: {}}])(
  'returns an error if the catalogue fails: %j',
  async (fault) => {
    service.traffic.setFault('getApiV1Routes', fault);
    const shown = open(useRoutes).show();
    const failed = [undefined, false, expect.anything()];
    await waitFor(() => expect(shown.current.slice(0, 3)).toEqual(failed));
  },
);

it('fetches the catalogue in the current language, even if it changes during a request', async () => {
  const screen = open(useTitles);
  const shown = screen.show();
  await waitFor(() => expect(shown.current).toContain('Black Forest Trail'));
  const answerFrenchRequest = service.traffic.holdBack('getApiV1Routes');
  screen.setLocale('fr');
  await waitFor(() => expect(service.countRequests('getApiV1Routes')).toBe(3));
  screen.setLocale('de');
  await waitFor(() => expect(shown.current).toContain('Quer durch den Schwarzwald'));
  answerFrenchRequest();
  await act(async () => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(shown.current).toContain('Quer durch den Schwarzwald');
  screen.setLocale('it');
  await waitFor(() => expect(shown.current).toContain('Black Forest Trail'));
});

it('fetches the catalogue again if it could not be loaded in the new language', async () => {
  const screen = open(useTitles);
  const shown = screen.show();
  await waitFor(() => expect(shown.current).toContain('Black Forest Trail'));
  service.traffic.setFault('getApiV1Routes', {status: 500});
  screen.setLocale('de');
  await expect(screen.request(fetchRoutes())).rejects.toBeDefined();
  service.traffic.clearFault('getApiV1Routes');
  const openedAgain = screen.show();
  expect(openedAgain.current).toContain('Black Forest Trail');
  await waitFor(() => expect(openedAgain.current).toContain('Quer durch den Schwarzwald'));
});

it('fetches the details after the sign-in, and keeps them when the catalogue arrives', async () => {
  const screen = open(() => ({
    details: useDetails(`${ROUTE}`)[0]?.title,
    listed: useRouteById(ROUTE)[0]?.order,
  }));
  const shown = screen.show();
  await act(async () => {});
  expect(service.countRequests('getApiV1RoutesById')).toBe(0);
  signIn(screen);
  const both = {details: 'Black Forest Trail', listed: 1};
  await waitFor(() => expect(shown.current).toEqual(both));
  await screen.request(fetchRoutes());
  expect(shown.current).toEqual(both);
  expect(service.countRequests('getApiV1RoutesById')).toBe(1);
});

it.each([
  ['99', true],
  ['../me/profile', true],
  ['constructor', true],
  ['4', false],
])('tells an unknown route from a failed request: %s', async (id, isUnknown) => {
  if (!isUnknown) service.traffic.setFault('getApiV1RoutesById', {status: 500});
  const screen = open(() => useDetails(id));
  signIn(screen);
  const shown = screen.show();
  await waitFor(() => expect(shown.current[1]).toBe(false));
  expect(shown.current[0]).toBeUndefined();
  expect(isUnavailableRoute(shown.current[2])).toBe(isUnknown);
  const otherRequests = service.traffic.requests().filter(({url}) => !url.includes('/routes'));
  expect(otherRequests).toEqual([]);
});
