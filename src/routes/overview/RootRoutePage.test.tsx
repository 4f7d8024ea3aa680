import {Text} from 'react-native';
import {fireEvent, screen} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {log} from '@/core/log';
import english from '@/i18n/messages/en';
import italian from '@/i18n/messages/it';
import {RouteStackNavigator} from '../RouteStackNavigator';

const screens = {
  routesNavigator: RouteStackNavigator,
  onboardingScreen: () => <Text>Sign in</Text>,
};

test('shows a retry button if the routes can’t be loaded, and no number until it is known', async () => {
  for (const level of ['warn', 'error'] as const) jest.spyOn(log, level).mockReturnValue();
  const {backend} = await openApp(screens, {faults: {getApiV1Routes: {status: 500}}});
  const retry = await screen.findByText(english['general.button.retry']);
  expect(screen.getByText('Routes')).toBeVisible();
  backend.traffic.clearFault('getApiV1Routes');
  fireEvent.press(retry);
  await screen.findByText('Black Forest Trail');
  expect(screen.getByText('3 routes')).toBeVisible();
  expect(screen.getByText('Germany  ·  France')).toBeVisible();
  expect(screen.getByText('200 km  ·  5 days  ·  7 sights')).toBeVisible();
  expect(screen.queryByText(english['error.general'])).toBeNull();
});

test('explains why the routes are in English', async () => {
  await openApp(screens, {locale: 'it'});
  await screen.findByText('Black Forest Trail');
  expect(screen.getByText(italian['routes.locale.notSupported'])).toBeVisible();
});

test('opens the sign-in prompt instead of a route without an account', async () => {
  const {navigation} = await openApp(screens, {as: 'visitor'});
  fireEvent.press(await screen.findByRole('button', {name: /Black Forest Trail/}));
  await screen.findByText('Sign in');
  expect(navigation.getCurrentRoute()?.params).toEqual({
    destinationRouteName: 'routeDetailScreen',
  });
});
