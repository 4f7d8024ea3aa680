import {useEffect} from 'react';
import {Text} from 'react-native';
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import type {AuthUser} from '@/platform/auth/types';
import {reducer as auth, setHasAnonymousSignInFailed, updateUser} from '../auth';
import {reducer as network, updateNetworkMode, type NetworkMode} from '../network/networkSlice';
import {createRootReducer, createStore} from '../store/createStore';
import {AuthRedirectContextProvider, useAuthRedirect} from './AuthRedirectContext';
import {authGuard, onlineGuard, withGuards} from './guards';
import type {NavigationHandle} from './nestedNavigators';
import type {Routes} from './routes';
import {Stack} from './Stack';
import {useNavigationParam} from './useNavigationParam';

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

const review = {
  screen: 'addReviewNavigator',
  params: {screen: 'addReviewScreen', params: {poiId: 7}},
};
const createPlannerRoute = () => ({
  screen: 'tripPlannerNavigator',
  params: {screen: 'tripPlannerDetailScreen'},
});

test('opens the guarded screen after the sign-in, and goes back from there to the previous screen', () => {
  const {open, back} = start({isAnonymous: true});
  open('appNavigator', review);
  expect(screen.getByText('Sign in for addReviewNavigator')).toBeTruthy();
  press('I have signed in');
  expect(screen.getByText('Review of 7')).toBeTruthy();
  back();
  expect(screen.getByText('Start page')).toBeTruthy();
});

test('keeps the other screens of a tab when the guard of one redirects', () => {
  const {open, back} = start({isAnonymous: true});
  open('tabbarNavigator', {screen: 'tripPlannerNavigator'});
  open('tabbarNavigator', createPlannerRoute());
  expect(screen.getByText('Sign in for tripPlannerScreen')).toBeTruthy();
  back();
  expect(screen.getByText('All plans')).toBeTruthy();

  open('tabbarNavigator', createPlannerRoute());
  press('I have signed in');
  expect(screen.getByText('One plan')).toBeTruthy();
  back();
  expect(screen.getByText('All plans')).toBeTruthy();
});

test.each([
  ['anonymous and offline', {isAnonymous: true}, 'OFFLINE', 'Sign in for addReviewNavigator'],
  ['signed in and offline', {isAnonymous: false}, 'OFFLINE', 'Offline notice'],
  ['signed in, mode not known yet', {isAnonymous: false}, 'NOT_SET', 'Review of 7'],
] as const)('%s', (_, user, mode, expected) => {
  start(user, mode).open('appNavigator', review);
  expect(screen.getByText(expected)).toBeTruthy();
});

test('waits until the user is known, and reacts to later changes', () => {
  const {open, setUser, setMode} = start(undefined);
  open('appNavigator', review);
  expect(screen.queryByText(/Sign in|Review/)).toBeNull();
  setUser({isAnonymous: false});
  expect(screen.getByText('Review of 7')).toBeTruthy();
  setMode('OFFLINE');
  expect(screen.getByText('Offline notice')).toBeTruthy();
});

test('shows the offline notice if the anonymous sign-in has failed', () => {
  const {open, failAnonymousSignIn} = start(undefined);
  open('appNavigator', review);
  expect(screen.queryByText('Offline notice')).toBeNull();
  failAnonymousSignIn();
  expect(screen.getByText('Offline notice')).toBeTruthy();
});

test('redirects after the sign-out only when the guarded screen is opened again', () => {
  const {open, setUser} = start({isAnonymous: false});
  open('tabbarNavigator', {screen: 'tripPlannerNavigator'});
  open('tabbarNavigator', createPlannerRoute());
  open('tabbarNavigator', {screen: 'mainSearchPage'});
  setUser({isAnonymous: true});
  expect(screen.getByText('Start page')).toBeTruthy();
  open('tabbarNavigator', {screen: 'tripPlannerNavigator'});
  expect(screen.getByText('Sign in for tripPlannerScreen')).toBeTruthy();
});

test('opens the start page after a sign-in without a redirect target', () => {
  const {open} = start({isAnonymous: true});
  open('appNavigator', review);
  press('I have signed in');
  open('onboardingScreen');
  press('I have signed in');
  expect(screen.getByText('Start page')).toBeTruthy();
});

test('opens a modal again when the traveller leaves the screen that was opened from it', () => {
  start({isAnonymous: true}).open('poiDetailsScreen');
  press('Leave');
  expect(screen.getByText('All plans')).toBeTruthy();
  expect(screen.queryByText('Leave')).toBeNull();
});

/** Renders a small version of the app's navigators. */
function start(user?: User, mode: NetworkMode = 'ONLINE') {
  const {store} = createStore({reducer: createRootReducer({auth, network})});
  const setUser = (next: User) => act(() => void store.dispatch(updateUser(next as AuthUser)));
  const setMode = (next: NetworkMode) => act(() => void store.dispatch(updateNetworkMode(next)));
  const failAnonymousSignIn = () =>
    act(() => void store.dispatch(setHasAnonymousSignInFailed(true)));
  if (user) setUser(user);
  setMode(mode);

  const navigation = createNavigationContainerRef<Routes>();
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <AuthRedirectContextProvider>
          <Root />
        </AuthRedirectContextProvider>
      </NavigationContainer>
    </Provider>,
  );
  signIn = () => setUser({isAnonymous: false});
  return {
    setUser,
    setMode,
    failAnonymousSignIn,
    open: (name: string, params?: object) =>
      act(() => navigation.dispatch(CommonActions.navigate(name, params))),
    back: () => act(() => navigation.goBack()),
  };
}
type User = Pick<AuthUser, 'isAnonymous'>;
let signIn = () => {};

const Root = () => (
  <Stack.Navigator>
    <Stack.Screen name="tabbarNavigator" component={Tabs} />
    <Stack.Screen name="appNavigator" component={AppStack} />
    <Stack.Screen name="onboardingScreen" component={SignIn} />
    <Stack.Screen name="poiDetailsScreen" component={Detail} />
  </Stack.Navigator>
);

const Tab = createBottomTabNavigator<Routes>();
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="mainSearchPage">{() => <Page text="Start page" />}</Tab.Screen>
    <Tab.Screen name="tripPlannerNavigator" component={Plans} />
  </Tab.Navigator>
);
const Plans = () => (
  <Stack.Navigator>
    <Stack.Screen name="tripPlannerScreen">{() => <Page text="All plans" />}</Stack.Screen>
    <Stack.Screen name="tripPlannerDetailScreen" component={Plan} />
  </Stack.Navigator>
);
const Plan = withGuards(authGuard({name: 'tripPlannerScreen'}))(() => <Page text="One plan" />);

const AppStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="unavailableOffline">{() => <Page text="Offline notice" />}</Stack.Screen>
    <Stack.Screen name="addReviewNavigator" component={Reviews} />
  </Stack.Navigator>
);
const Reviews = () => (
  <Stack.Navigator>
    <Stack.Screen name="addReviewScreen" component={Review} />
  </Stack.Navigator>
);
const Review = withGuards(
  authGuard({name: 'addReviewNavigator'}),
  onlineGuard(),
)(() => <Page text={`Review of ${useNavigationParam<number>('poiId')}`} />);

/** Shows its text only while the screen is focused. */
const Page = ({text}: {text: string}) => <Text>{useIsFocused() && text}</Text>;

function SignIn() {
  const navigation = useNavigation<NavigationHandle>();
  const {navigateToRedirect} = useAuthRedirect();
  const wanted = useNavigationParam('destinationRouteName', 'nothing');
  const finish = () => {
    signIn();
    navigateToRedirect(navigation);
  };
  return (
    <>
      <Page text={`Sign in for ${wanted}`} />
      <Text onPress={finish}>I have signed in</Text>
    </>
  );
}

function Detail() {
  const navigation = useNavigation<NavigationHandle>();
  const {setRedirectTo, navigateToRedirect} = useAuthRedirect();
  useEffect(() => {
    setRedirectTo({
      type: 'modal',
      name: 'tabbarNavigator',
      params: {screen: 'tripPlannerNavigator'},
    });
  }, [setRedirectTo]);
  return <Text onPress={() => navigateToRedirect(navigation)}>Leave</Text>;
}

const press = (title: string) => fireEvent.press(screen.getByText(title));
