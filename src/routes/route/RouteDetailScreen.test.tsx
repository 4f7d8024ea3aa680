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
  ['an unknown route', '99', {}, 'error.notAvailable'],
  ['an invalid id', '..', {}, 'error.notAvailable'],
  ['a route that can’t be loaded', '4', {status: 500}, 'error.general'],
] as const)('returns to the list and shows an error for %s', async (_, id, fault, message) => {
  const isFaulty = 'status' in fault;
  const {navigation} = await open(id, isFaulty ? {getApiV1RoutesById: fault} : {});
  await screen.findByText(english[message]);
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('routesScreen'));
});
