import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {log} from '@/core/log';
import english from '@/i18n/messages/en';
import {sharing} from '@/platform/share';
import type {Fault} from '../../../backend/faults';
import {RouteStackNavigator} from '../RouteStackNavigator';

/** Skips the lines of the route: the backend needs a while to compute them, and tests draw none. */
const withoutPolylines = {getApiV1RoutesByIdPolylines: {body: []}};

beforeEach(() => {
  for (const level of ['warn', 'error'] as const) jest.spyOn(log, level).mockReturnValue();
});

const open = (routeId: string, faults: Record<string, Fault> = {}) =>
  openApp(
    {routesNavigator: RouteStackNavigator},
    {
      params: {screen: 'routeDetailScreen', params: {routeId}, initial: false},
      faults: {...withoutPolylines, ...faults},
    },
  );

test('shows a route without the catalogue, and opens its days', async () => {
  const {events} = await open('4', {getApiV1Routes: {status: 500}});
  await screen.findByText('Baden-Baden');
  expect(screen.getAllByTestId(/^route-4-/).map(({props}) => props.testID)).toEqual([
    'route-4-start',
    'route-4-end',
  ]);
  fireEvent.press(
    screen.getByRole('button', {name: english['routes.details.tabs.overview.all-days']}),
  );
  await screen.findByText('Mills and waterfalls');
  expect(events()).toContainEqual([
    'camperroute_detailview',
    expect.objectContaining({routeId: '4'}),
  ]);
});

test('shares the URL of the route on the website', async () => {
  const share = jest.spyOn(sharing, 'share').mockResolvedValue('shared');
  const {events} = await open('4');
  await screen.findByText(english['routes.details.tabs.overview.title']);
  fireEvent.press(screen.getAllByRole('button', {name: english['general.button.share']})[0]);
  expect(share.mock.lastCall?.[0]).toMatch(/“Black Forest Trail”[^]*\/en\/routes\/4$/);
  expect(events()).toContainEqual(['route_detail_share', expect.objectContaining({id: 4})]);
});

test.each([
  ['an unknown route', '99', {}],
  ['an invalid id', '..', {}],
  ['a route that the service refuses to show', '4', {getApiV1RoutesById: {status: 403}}],
])('returns to the list and shows an error for %s', async (_, id, faults) => {
  const {navigation} = await open(id, faults);
  await screen.findByText(english['error.notAvailable']);
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('routesScreen'));
});

test('loads a route again when retry is pressed', async () => {
  await open('4', {getApiV1RoutesById: {status: 500, times: 1}});
  fireEvent.press(await screen.findByRole('button', {name: english['general.button.retry']}));
  expect(await screen.findByText('Baden-Baden')).toBeVisible();
});
