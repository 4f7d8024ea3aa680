import {Text} from 'react-native';
import {act, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import type {Routes} from '@/core/navigation/routes';
import {RouteStackNavigator} from '../RouteStackNavigator';

const Tabs = () => <Text>Tabs</Text>;
const Question = () => <Text>May we?</Text>;
const link = (routeId: string): Routes['routesNavigator'] => ({
  screen: 'routeDetailsLoadingScreen',
  params: {routeId},
});

test('opens the route of a link on top of the list, and replaces the open routes', async () => {
  const {navigation} = await openApp(
    {tabbarNavigator: Tabs, routesNavigator: RouteStackNavigator},
    {faults: {getApiV1RoutesById: {body: {days: []}}}},
  );
  const stack = () => navigation.getRootState()?.routes ?? [];
  const names = () => stack().map(({name}) => name);
  const [tabs] = stack();
  for (const routeId of ['4', '5']) {
    act(() => navigation.navigate('routesNavigator', link(routeId)));
    await waitFor(() =>
      expect(stack()[1].state?.routes).toMatchObject([
        {name: 'routesScreen'},
        {name: 'routeDetailScreen', params: {routeId}},
      ]),
    );
    expect(names()).toEqual(['tabbarNavigator', 'routesNavigator']);
  }
  expect(stack()[0].key).toBe(tabs.key);
  act(() => navigation.goBack());
  expect(navigation.getCurrentRoute()?.name).toBe('routesScreen');
  act(() => navigation.goBack());
  expect(screen.getByText('Tabs')).toBeVisible();
});

test('opens the tabs below the route at a cold start, and keeps a consent screen on top', async () => {
  const {navigation} = await openApp(
    {
      routesNavigator: RouteStackNavigator,
      tabbarNavigator: Tabs,
      privacyPermissionRequestScreen: Question,
    },
    {params: link('4')},
  );
  act(() => navigation.navigate('privacyPermissionRequestScreen'));
  await waitFor(() =>
    expect(navigation.getRootState()?.routes.map(({name}) => name)).toEqual([
      'tabbarNavigator',
      'routesNavigator',
      'privacyPermissionRequestScreen',
    ]),
  );
});
