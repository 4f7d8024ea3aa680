import {act, render} from '@testing-library/react-native';
import {set} from '@/core/configRegistry';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {E2ELoginScreen, E2ELogoutScreen} from './e2eScreens';

const mockGoBack = jest.fn();
const mockSignIn = jest.fn(async () => {});
const mockSignOut = jest.fn(async () => {});
const mockReplaceSignIn = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({
    goBack: mockGoBack,
    getParent: () => undefined,
    dispatch: mockReplaceSignIn,
  }),
}));
jest.mock('@/core/useAuth', () => ({
  useAuth: () => ({doLoginEmailPassword: mockSignIn, doLogout: mockSignOut}),
  useIsLoggedInOrLoading: () => false,
}));
jest.mock('@/core/navigation/AuthRedirectContext', () => ({
  replaceSignIn: () => mockReplaceSignIn(),
}));
jest.mock('@/core/navigation/useNavigationParam', () => ({useNavigationParam: jest.fn()}));

const logEntries: string[] = [];
beforeEach(() => {
  logEntries.length = 0;
  for (const level of ['info', 'warn', 'error'] as const) {
    jest
      .spyOn(console, level)
      .mockImplementation((...parts) => void logEntries.push(parts.join(' ')));
  }
});
afterEach(() => {
  set('ENVIRONMENT', 'Development');
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const credentials = {email: 'anna@tarvio.example', password: 'Camper-2030'};

test.each([
  ['signs in', 'Development', E2ELoginScreen, credentials, [1, 0, 0]],
  [
    'does nothing without a password',
    'Development',
    E2ELoginScreen,
    {email: credentials.email},
    [0, 0, 1],
  ],
  ['signs out', 'Development', E2ELogoutScreen, {}, [0, 1, 0]],
  ['does not sign in in production', 'Production', E2ELoginScreen, credentials, [0, 0, 1]],
  ['does not sign out in production', 'Production', E2ELogoutScreen, {}, [0, 0, 1]],
] as const)('a test link %s', async (_, environment, Screen, params, calls) => {
  set('ENVIRONMENT', environment);
  const read = (name: string) => (params as Record<string, string>)[name] ?? '';
  jest.mocked(useNavigationParam).mockImplementation(read as never);
  render(<Screen />);
  await act(async () => {});
  expect([mockSignIn, mockSignOut, mockGoBack].map((call) => call.mock.calls.length)).toEqual(
    calls,
  );
  expect(mockReplaceSignIn).toHaveBeenCalledTimes(calls[2] ? 0 : 1);
  expect(logEntries.join()).not.toMatch(/anna|Camper/);
});
