import {useEffect} from 'react';
import {Text} from 'react-native';
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
} from '@react-navigation/native';
import {act, render, screen} from '@testing-library/react-native';
import {SWRConfig} from 'swr';
import {getV1UsersByUsername} from '@/api/apiV2';
import type {PublicPersonalData} from '@/api/apiV2/types.gen';
import {
  AuthRedirectContextProvider,
  useAuthRedirect,
  type RedirectTarget,
} from '@/core/navigation/AuthRedirectContext';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/screenTable';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {PublicProfileScreen} from './PublicProfileScreen';

jest.mock('@/api/apiV2', () => ({getV1UsersByUsername: jest.fn()}));

const motorhome = {
  brand: 'Pössl',
  model: '',
  type: '2Win',
  chassis: 'FIAT_DUCATO',
  category: 'UNKNOWN',
  possession: 'OWN_AND_RENT_OUT',
  length: 7.5,
} as const;

test('tells whom somebody travels with, and in what', async () => {
  await open({travelGroup: 'UNKNOWN', withPets: false, camperSince: 2012, motorhome});
  expect(texts().join(' · ')).toBe(
    '@anna · About @anna · Travel group: · - · Pets on board? · No · On the road since: · 2012' +
      ' · Motorhome · Motorhome: · Pössl 2Win · Year built: · - · Length: · 7.5m' +
      ' · Chassis: · Fiat · Type: · - · Owned or hired? · Owned, also for hire',
  );
  expect(getV1UsersByUsername).toHaveBeenCalledTimes(1);
});

test('a private profile keeps to the name', async () => {
  await open({isPrivate: true});
  expect(texts()).toEqual(['@anna', english['profile.personalData.privateProfileMessage']]);
});

test.each([
  ['a refusal', 'anna', async () => ({error: {errors: []}})],
  ['no network', 'anna', () => Promise.reject(new Error('Network request failed'))],
  ['a name that leads elsewhere', '..', async () => ({data: {}})],
])('%s counts as not found', async (_, username, answer) => {
  await open(answer, {username});
  expect(texts()).toEqual([english['profile.notFound']]);
});

test.each([
  ['a modal that gave way to the profile comes back, once', 'modal', 'The shared list'],
  ['the target of a sign-in waits for the sign-in', undefined, 'Start page'],
] as const)('%s', async (_, type, expected) => {
  const {back} = await open({}, {redirectTo: {type, name: 'sharedFavoriteListScreen'}});
  await back();
  expect(texts()).toEqual([expected]);
  await back();
  expect(texts()).toEqual(['Start page']);
});

type Answer = () => Promise<object>;

/** Opens the profile from the start page. */
async function open(
  answer: PublicPersonalData | Answer,
  {username = 'anna', redirectTo}: {username?: string; redirectTo?: RedirectTarget} = {},
) {
  const found = async () => ({data: {username, personalData: answer, createdAt: null}});
  jest
    .mocked(getV1UsersByUsername)
    .mockImplementation((typeof answer === 'function' ? answer : found) as never);

  const navigation = createNavigationContainerRef<Routes>();
  render(
    <SWRConfig value={{provider: () => new Map(), loadingTimeout: 0, dedupingInterval: 50}}>
      <IntlProvider locale="en" messages={english}>
        <NavigationContainer ref={navigation}>
          <AuthRedirectContextProvider>
            <Redirect target={redirectTo} />
            <Stack.Navigator screenOptions={{headerShown: false}}>
              <Stack.Screen name="tabbarNavigator">{() => <Text>Start page</Text>}</Stack.Screen>
              <Stack.Screen name="publicProfileScreen" component={PublicProfileScreen} />
              <Stack.Screen name="sharedFavoriteListScreen">
                {() => <Text>The shared list</Text>}
              </Stack.Screen>
            </Stack.Navigator>
          </AuthRedirectContextProvider>
        </NavigationContainer>
      </IntlProvider>
    </SWRConfig>,
  );
  await act(async () =>
    navigation.dispatch(CommonActions.navigate('publicProfileScreen', {username})),
  );
  return {back: () => act(async () => navigation.canGoBack() && navigation.goBack())};
}

function Redirect({target}: {target?: RedirectTarget}) {
  const {setRedirectTo} = useAuthRedirect();
  useEffect(() => setRedirectTo(target), [target, setRedirectTo]);
  return null;
}

/** What can be read, from top to bottom. */
const texts = () =>
  screen
    .getAllByText(/./)
    .map(({children}) => children.filter((child) => typeof child === 'string').join(''));
