import {act, render} from '@testing-library/react-native';
import {set} from '@/core/configRegistry';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {E2ELoginScreen, E2ELogoutScreen} from './e2eScreens';

const mockGoBack = jest.fn();
const mockSignIn = jest.fn(async () => {});
const mockSignOut = jest.fn(async () => {});
const mockLeave = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({goBack: mockGoBack, getParent: () => undefined, dispatch: mockLeave}),
}));
jest.mock('@/core/useAuth', () => ({
  useAuth: () => ({doLoginEmailPassword: mockSignIn, doLogout: mockSignOut}),
  useIsLoggedInOrLoading: () => false,
}));
jest.mock('@/core/navigation/AuthRedirectContext', () => ({replaceSignIn: () => mockLeave()}));
jest.mock('@/core/navigation/useNavigationParam', () => ({useNavigationParam: jest.fn()}));

const written: string[] = [];
beforeEach(() => {
  written.length = 0;
  for (const level of ['info', 'warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation((...parts) => void written.push(parts.join(' ')));
  }
});
afterEach(() => {
  set('ENVIRONMENT', 'Development');
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const whole = {email: 'anna@tarvio.example', password: 'Camper-2030'};

test.each([
  ['signs in', 'Development', E2ELoginScreen, whole, [1, 0, 0]],
  ['does without half a link', 'Development', E2ELoginScreen, {email: whole.email}, [0, 0, 1]],
  ['signs out', 'Development', E2ELogoutScreen, {}, [0, 1, 0]],
  ['signs nobody in in production', 'Production', E2ELoginScreen, whole, [0, 0, 1]],
  ['signs nobody out in production', 'Production', E2ELogoutScreen, {}, [0, 0, 1]],
] as const)('a test link %s', async (_, environment, Screen, params, calls) => {
  set('ENVIRONMENT', environment);
  const read = (name: string) => (params as Record<string, string>)[name] ?? '';
  jest.mocked(useNavigationParam).mockImplementation(read as never);
  render(<Screen />);
  await act(async () => {});
  expect([mockSignIn, mockSignOut, mockGoBack].map((call) => call.mock.calls.length)).toEqual(
    calls,
  );
  expect(mockLeave).toHaveBeenCalledTimes(calls[2] ? 0 : 1);
  expect(written.join()).not.toMatch(/anna|Camper/);
});
