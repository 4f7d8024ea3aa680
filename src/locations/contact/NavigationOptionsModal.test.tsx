import {useState} from 'react';
import {Text} from 'react-native';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {expo} from '../../../app.json';
import * as platformFlags from '@/core/platformFlags';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {links} from '@/platform/links';
import {navigationApps} from './navigationApps';
import {NavigationOptionsModal} from './NavigationOptionsModal';

const {ios, plugins} = expo;
const title = english['poi.details.overview.navigation'];
const vienna = {latitude: 48.2, longitude: 16.37};

function Page() {
  const [isShown, setShown] = useState(false);
  return (
    <IntlProvider locale="en" messages={english}>
      <Text onPress={() => setShown(true)}>Go</Text>
      <NavigationOptionsModal showModal={isShown} setShowModal={setShown} coordinateInfo={vienna} />
    </IntlProvider>
  );
}

const openUrl = jest.spyOn(links, 'openUrl');
/** Presses "Go" on a phone that can only open URLs matching `supportedUrls`. */
const pressGo = (os: 'ios' | 'android', supportedUrls: RegExp) => {
  jest.replaceProperty(platformFlags, 'IS_ANDROID', os === 'android');
  jest.spyOn(links, 'canOpenUrl').mockImplementation(async (url) => supportedUrls.test(url));
  openUrl.mockReset().mockResolvedValue();
  render(<Page />);
  fireEvent.press(screen.getByText('Go'));
};

test.each([
  ['lets Android show its own choice of apps', 'android', /^geo:/, 'geo:0,0?q=48.2,16.37'],
  [
    'opens Apple Maps at once if an iPhone has no other navigation app',
    'ios',
    /apple/,
    'https://maps.apple.com/?daddr=48.2,16.37',
  ],
] as const)('%s', async (_, os, supportedUrls, url) => {
  pressGo(os, supportedUrls);
  await waitFor(() => expect(openUrl.mock.calls).toEqual([[url]]));
  expect(screen.queryByText(title)).toBeNull();
});

test.each([
  ['an iPhone', 'ios', /^(https|geo|com.sygic.aura):/, ['Apple Maps', 'Waze', 'Sygic', 'OsmAnd']],
  // Browsers run the app as on Android, but can't open `geo:` URLs.
  ['a browser', 'android', /^https:/, ['Apple Maps', 'Waze', 'OsmAnd']],
] as const)('lists the apps that %s can open', async (_, os, supportedUrls, names) => {
  pressGo(os, supportedUrls);
  await screen.findByText(title);
  const rows = screen.getAllByRole('button');
  expect(rows).toHaveLength(names.length);
  rows.forEach((row, index) => expect(row).toHaveTextContent(names[index]));
  fireEvent.press(screen.getByText('Waze'));
  await waitFor(() => expect(screen.queryByText(title)).toBeNull());
  expect(openUrl.mock.calls).toEqual([['https://waze.com/ul?ll=48.2,16.37&navigate=yes&zoom=17']]);
});

test('declares the URL schemes of all apps for iOS and Android', () => {
  const schemes = navigationApps.map(({toUrl}) => toUrl(0, 0).split(':')[0]);
  const apps = schemes.filter((scheme) => scheme !== 'https');
  const intent = ['geo', ...apps].map((scheme) => ({action: 'VIEW', data: {scheme}}));
  expect(ios.infoPlist.LSApplicationQueriesSchemes).toEqual(apps);
  expect(plugins).toContainEqual(['expo-build-properties', {android: {manifestQueries: {intent}}}]);
});
