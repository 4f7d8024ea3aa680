import type {ComponentType} from 'react';
import {Text} from 'react-native';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import useSWR from 'swr';
import {CONFIGS_FILE_KEY} from '@/core/configs/configsSlice';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import {setItem, setSecureItem} from '@/core/storage';
import {links} from '@/platform/links';
import {externalServices} from '@/platform/externalServices';
import {shell} from '@/platform/shell';
import * as tracking from '@/platform/tracking';
import type {TrackingStatus} from '@/platform/tracking/types';
import {ANDROID_CONSENT_STATUS_KEY} from '@/services/privacy/privacySlice';
import {App} from './App';

const mockScreens: Partial<Record<keyof Routes, ComponentType>> = {};
jest.mock('./navigators/deferredScreens', () => ({deferredScreens: mockScreens}));

// The app never stops its timers. Real ones would keep the test process alive.
jest.useFakeTimers();
beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  await setItem(ANDROID_CONSENT_STATUS_KEY, 'authorized');
});
afterEach(() => jest.restoreAllMocks());

test('opens the tabs and logs each change of the screen', async () => {
  mockScreens.journeysNavigator = Journeys;
  const logScreenView = jest.spyOn(externalServices.analytics, 'logScreenView');
  render(<App />);
  await waitFor(() => expect(shell.hideSplash).toHaveBeenCalledTimes(1));

  const [search, journeys] = screen.getAllByRole('tab');
  fireEvent.press(journeys);
  await screen.findByText('All journeys');
  for (const tab of [journeys, search]) fireEvent.press(tab);
  expect(logScreenView.mock.calls).toEqual([['journeysOverviewScreen'], ['rootSearchPage']]);
});

const Journeys = () => (
  <Stack.Navigator>
    <Stack.Screen name="journeysOverviewScreen">{() => <Text>All journeys</Text>}</Stack.Screen>
  </Stack.Navigator>
);

test('opens deep links in the running app, but no URLs of other hosts', async () => {
  const onUrl = jest.spyOn(links, 'onUrl');
  render(<App />);
  const [search, journeys] = await screen.findAllByRole('tab');
  const follow = (url: string) =>
    void act(() => onUrl.mock.calls.forEach(([listener]) => listener(url)));
  follow('https://tarvio.example.evil.example/journeys');
  expect(search).toBeSelected();
  follow('tarvio://journeys');
  expect(journeys).toBeSelected();
  follow('https://www.tarvio.example/en/find?sort=price');
  expect(search).toBeSelected();
});

test('shows the sign-in prompt once, at the second start, with the URL of the page below', async () => {
  await setSecureItem(CONFIGS_FILE_KEY, JSON.stringify({appOpenedCounter: 0}));
  mockScreens.onboardingScreen = Welcome;
  jest.spyOn(links, 'initialUrl').mockResolvedValueOnce('tarvio://find?lat=52&lon=5');
  render(<App />);
  fireEvent.press(await screen.findByText('Welcome to /find?lat=52&lon=5'));
  await act(async () => {});
  expect(screen.queryByText(/Welcome/)).toBeNull();
});

test.each<[string, () => Promise<TrackingStatus>]>([
  ['was answered', async () => 'denied'],
  ['failed', () => Promise.reject(new Error('no prompt'))],
])('continues after the tracking prompt of the system %s', async (_, ask) => {
  const status = async () => 'not-determined' as const;
  jest.replaceProperty(tracking, 'trackingPermission', {status, ask});
  render(<App />);
  fireEvent.press(await screen.findByText('Continue'));
  expect(await screen.findAllByRole('tab')).toHaveLength(5);
});

function Welcome() {
  const {goBack} = useNavigation();
  const {params} = useRoute<RouteProp<Routes, 'onboardingScreen'>>();
  return <Text onPress={goBack}>{`Welcome to ${params?.pageUrl}`}</Text>;
}

test('logs an error in a function that fetches data', async () => {
  const error = new TypeError('undefined is not a function');
  mockScreens.journeysNavigator = function Page() {
    useSWR('journeys', () => Promise.reject(error));
    return null;
  };
  render(<App />);
  await screen.findAllByText('Journeys');
  fireEvent.press(screen.getAllByRole('tab')[1]);
  await waitFor(() => expect(console.warn).toHaveBeenCalledWith('Fetching data failed:', error));
});

test('shows an error notice if a page fails to render', async () => {
  const report = jest.spyOn(externalServices.crashes, 'capture');
  const error = new Error('broken');
  mockScreens.journeysNavigator = () => {
    throw error;
  };
  render(<App />);
  await screen.findAllByText('Journeys');
  fireEvent.press(screen.getAllByRole('tab')[1]);
  expect(screen.getByText('Something went wrong. Please try again later.')).toBeVisible();
  expect(report).toHaveBeenCalledWith(error);
});
