import {Text} from 'react-native';
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {useAuthRedirect, type RedirectTarget} from '@/core/navigation/AuthRedirectContext';
import english from '@/i18n/messages/en';
import {PublicProfileScreen} from './PublicProfileScreen';

const open = (username: string, faults = {}) =>
  openApp({publicProfileScreen: PublicProfileScreen}, {params: {username}, faults});

/** All visible texts, from top to bottom. */
const texts = () =>
  screen
    .getAllByText(/./)
    .map(({children}) => children.filter((child) => typeof child === 'string').join(''));

test.each([
  [
    'AnnaOnTour',
    '@AnnaOnTour · Small harbours, long breakfasts, and a dog who chooses the walks.' +
      ' · About @AnnaOnTour · Travel group: · Couple · Pets on board? · Yes' +
      ' · On the road since: · 2012 · Motorhome · Motorhome: · Hymer Tramp S 585' +
      ' · Year built: · 2019 · Length: · 6.74m · Chassis: · Mercedes' +
      ' · Type: · Low-profile coachbuilt · Owned or hired? · Owned',
  ],
  [
    'CarlaHosts',
    '@CarlaHosts · About @CarlaHosts · Travel group: · - · Pets on board? · -' +
      ' · On the road since: · - · Motorhome · Motorhome: · - · Year built: · -' +
      ' · Length: · - · Chassis: · - · Type: · - · Owned or hired? · -',
  ],
])('shows the travel group and motorhome of %s', async (username, expected) => {
  const {requests} = await open(username);
  await screen.findByText('Motorhome');
  expect(texts().join(' · ')).toBe(expected);
  expect(requests('getV1UsersByUsername')).toHaveLength(1);
});

test('shows only the name of a private profile', async () => {
  await open('BenTravelsQuietly');
  await waitFor(() =>
    expect(texts()).toEqual([
      '@BenTravelsQuietly',
      english['profile.personalData.privateProfileMessage'],
    ]),
  );
});

test.each([
  ['an unknown name', 'Nobody'],
  ['a name that would change the path of the request', '..'],
])('shows that there is no profile for %s', async (_, username) => {
  await open(username);
  await waitFor(() => expect(texts()).toEqual([english['profile.notFound']]));
});

test.each([{isCutOff: true}, {status: 500}])(
  'loads the profile on a retry after %j',
  async (fault) => {
    await open('AnnaOnTour', {getV1UsersByUsername: {...fault, times: 1}});
    await screen.findByText(english['error.general']);
    fireEvent.press(screen.getByText(english['general.button.retry']));
    expect(await screen.findByText('Motorhome')).toBeVisible();
  },
);

test.each([
  [
    'reopens a modal that was closed to show the profile, but only once',
    'modal',
    'The shared list',
  ],
  ['keeps the redirect target of a sign-in until the sign-in', undefined, 'Start page'],
] as const)('%s', async (_, type, expected) => {
  const target: RedirectTarget = {type, name: 'sharedFavoriteListScreen'};
  const StartPage = () => {
    const {setRedirectTo} = useAuthRedirect();
    return <Text onPress={() => setRedirectTo(target)}>Start page</Text>;
  };
  const {navigation} = await openApp({
    tabbarNavigator: StartPage,
    publicProfileScreen: PublicProfileScreen,
    sharedFavoriteListScreen: () => <Text>The shared list</Text>,
  });
  fireEvent.press(screen.getByText('Start page'));
  navigation.navigate('publicProfileScreen', {username: 'AnnaOnTour'});
  await screen.findByText('Motorhome');
  navigation.goBack();
  await waitFor(() => expect(texts()).toEqual([expected]));
  if (type) navigation.goBack();
  await waitFor(() => expect(texts()).toEqual(['Start page']));
});
