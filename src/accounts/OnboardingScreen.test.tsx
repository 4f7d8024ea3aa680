import {Text} from 'react-native';
import {
  createNavigationContainerRef,
  NavigationContainer,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {put, takeEvery} from 'typed-redux-saga';
import {login, reducer as auth, refreshTokenSuccess, updateUser, type Login} from '@/core/auth';
import {reducer as configs, updateConfigs} from '@/core/configs/configsSlice';
import {ValidationError} from '@/core/errors';
import {
  AuthRedirectContextProvider,
  useAuthRedirect,
  type RedirectTarget,
} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/nestedNavigators';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import {reducer as network} from '@/core/network/networkSlice';
import type {Action, ActionOf} from '@/core/store/actions';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {IntlProvider} from '@/i18n/IntlProvider';
import en from '@/i18n/messages/en';
import {signInProviders} from '@/platform/signInProviders';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {toast} from '@/ui/toast';
import {OnboardingScreen} from './OnboardingScreen';
import {validateEmailAddress} from './users';

const mockLogEvent = jest.fn();
jest.mock('@/services/analytics/useAnalytics', () => ({
  useAnalytics: () => ({logEvent: mockLogEvent}),
}));
jest.mock('@/services/privacy/usePrivacy', () => ({usePrivacy: () => ({})}));

/** The error of the check of the e-mail address. Undefined: the address is free. */
let emailCheckError: string | undefined;
let canStoreSettings: boolean;
let loginRequests: unknown[];

beforeEach(() => {
  jest.clearAllMocks();
  emailCheckError = undefined;
  canStoreSettings = true;
  loginRequests = [];
  for (const level of ['error', 'warn', 'info'] as const) {
    jest.spyOn(console, level).mockImplementation();
  }
  jest.spyOn(toast, 'show').mockImplementation();
});

const FAVOURITES = {name: 'favoriteListPickerScreen'} as const;
const GINA_ID_TOKEN = `e30.${btoa('{"email":"gina@tarvio.example"}')}.`;

test('can be closed without a destination, and a later sign-in still opens the redirect target', () => {
  const {open, signInElsewhere} = start(FAVOURITES);
  open();
  expect(mockLogEvent.mock.calls).toEqual([[ANALYTICS_EVENT.ONBOARDING_1, {source: 'default'}]]);
  press('Maybe later');
  expect(screen.getByText('Start page')).toBeTruthy();
  signInElsewhere();
  expect(screen.getByText('Lists')).toBeTruthy();
});

test('closes the prompt when the user signs in in another tab', () => {
  const {open, dispatch} = start(FAVOURITES);
  open();
  act(() => createSignInActions('anna').forEach(dispatch));
  expect(screen.getByText('Lists')).toBeTruthy();
});

test('shows the text for its destination, and only the close button closes it', () => {
  start().open({destinationRouteName: 'addReviewNavigator'});
  expect(screen.getByText('How was your stay?')).toBeTruthy();
  expect(screen.queryByText('Maybe later')).toBeNull();
  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.getByText('Start page')).toBeTruthy();
});

test('returns to a modal redirect target when the prompt is closed', () => {
  start({...FAVOURITES, type: 'modal'}).open();
  press('Maybe later');
  expect(screen.getByText('Lists')).toBeTruthy();
});

test('opens the registration only after storing that the prompt was seen', async () => {
  canStoreSettings = false;
  start().open();
  press('Create an account');
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  expect(screen.queryByText('Sign-in pages')).toBeNull();
  canStoreSettings = true;
  press('Create an account');
  expect(await screen.findByText('Sign-in pages')).toBeTruthy();
});

test('opens the e-mail sign-in immediately if authentication is forced', () => {
  start().open({immediatelyForceAuthentication: true});
  expect(screen.getByText('Sign-in pages')).toBeTruthy();
});

test.each([
  ['a new address opens the username step', undefined, 'Sign-in pages', 0],
  ['a known address opens the redirect target', 'emailTaken', 'Lists', 1],
  ['a failed address check keeps the prompt open', 'serviceFailed', 'Maybe later', 0],
])('after a Google sign-in, %s', async (_, reason, expected, signIns) => {
  emailCheckError = reason;
  jest.mocked(signInProviders.google).mockResolvedValueOnce({idToken: GINA_ID_TOKEN});
  start(FAVOURITES).open();
  await act(async () => press('Continue with Google'));
  expect(await screen.findByText(expected)).toBeTruthy();
  expect(loginRequests).toHaveLength(signIns);
  expect(toast.show).toHaveBeenCalledTimes(reason === 'serviceFailed' ? 1 : 0);
});

test('opens the Google sign-in once after a double tap', async () => {
  jest.mocked(signInProviders.google).mockReturnValueOnce(new Promise(() => {}));
  start().open();
  press('Continue with Google');
  press('Continue with Google');
  expect(signInProviders.google).toHaveBeenCalledTimes(1);
});

test('keeps the prompt open without an error if the Google sign-in is cancelled', async () => {
  jest.mocked(signInProviders.google).mockResolvedValueOnce(undefined);
  start().open();
  await act(async () => press('Continue with Google'));
  expect(screen.getByText('Maybe later')).toBeTruthy();
  expect(toast.show).not.toHaveBeenCalled();
  expect(console.error).not.toHaveBeenCalled();
});

const press = (text: string) => fireEvent.press(screen.getByText(text));

/**
 * Opens the sign-in prompt among a few other screens. The variables above control the responses.
 */
function start(target?: RedirectTarget) {
  const {store} = createStore({
    reducer: createRootReducer({auth, configs, network}),
    workflow: createRootWorkflow({mockWorkflow}),
  });
  const navigation = createNavigationContainerRef<Routes>();
  render(
    <Provider store={store}>
      <IntlProvider locale="en" messages={en}>
        <NavigationContainer ref={navigation}>
          <AuthRedirectContextProvider>
            <Stack.Navigator>
              <Stack.Screen name="tabbarNavigator">
                {() => <StartPage target={target} />}
              </Stack.Screen>
              <Stack.Screen name="onboardingScreen" component={OnboardingScreen} />
              <Stack.Screen name="authNavigator">
                {() => <Page text="Sign-in pages" />}
              </Stack.Screen>
              <Stack.Screen name={FAVOURITES.name}>{() => <Page text="Lists" />}</Stack.Screen>
            </Stack.Navigator>
          </AuthRedirectContextProvider>
        </NavigationContainer>
      </IntlProvider>
    </Provider>,
  );
  if (target) press('Want something');
  return {
    dispatch: (action: Action) => void store.dispatch(action),
    open: (params?: Routes['onboardingScreen']) =>
      act(() => navigation.navigate('onboardingScreen', params)),
    signInElsewhere: () => press('Sign in here'),
  };
}

type ResolvableRequest = {resolve: () => Action};

const createSignInActions = (uid: string): Action[] => {
  const tokenResult = {token: uid, expirationTime: '', signInProvider: null, claims: {sub: uid}};
  return [
    updateUser({uid, isAnonymous: false, email: null, displayName: null}),
    refreshTokenSuccess(tokenResult, true, false),
  ];
};

function* mockWorkflow() {
  yield* takeEvery(
    String(validateEmailAddress),
    function* (request: ActionOf<typeof validateEmailAddress>) {
      const error = new ValidationError({errorKey: emailCheckError});
      yield* put(emailCheckError ? request.reject(error) : request.resolve());
    },
  );
  yield* takeEvery(String(login), function* (request: Action & Login & ResolvableRequest) {
    loginRequests.push(request.params);
    for (const action of createSignInActions('gina')) yield* put(action);
    yield* put(request.resolve());
  });
  yield* takeEvery(String(updateConfigs), function* (request: ActionOf<typeof updateConfigs>) {
    const answer: Action = canStoreSettings
      ? request.resolve({isOnboarded: true})
      : request.reject(new Error('Storage is full'));
    yield* put(answer);
  });
}

function StartPage({target}: {target?: RedirectTarget}) {
  const navigation = useNavigation<NavigationHandle>();
  const {setRedirectTo, navigateToRedirect} = useAuthRedirect();
  return (
    <>
      <Page text="Start page" />
      <Text onPress={() => setRedirectTo(target)}>Want something</Text>
      <Text onPress={() => navigateToRedirect(navigation)}>Sign in here</Text>
    </>
  );
}

const Page = ({text}: {text: string}) => <Text>{useIsFocused() && text}</Text>;
