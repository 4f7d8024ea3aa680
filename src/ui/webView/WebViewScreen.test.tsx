import {act, fireEvent, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {reducer as auth, refreshTokenSuccess} from '@/core/auth';
import {set} from '@/core/configRegistry';
import type {Routes} from '@/core/navigation/routes';
import {reducer as network} from '@/core/network/networkSlice';
import type {Action} from '@/core/store/actions';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {loadAuth} from '@/platform/auth';
import {links} from '@/platform/links';
import {WebPage} from '@/platform/webPage';
import {openStack} from '../testStack';
import {WebView} from './WebView';
import {WebViewScreen} from './WebViewScreen';

const PAGE = 'https://www.tarvio.example/pay';

beforeAll(() => set('WEBSITE_BASE_URL', 'https://www.tarvio.example'));
beforeEach(() => jest.mocked(WebPage).mockClear());
afterEach(() => jest.restoreAllMocks());

test('the page gets a valid token, and reloads for another user, but not for a renewed token', async () => {
  const {signIn} = open({url: PAGE, headers: {'X-Key': 'one'}});
  const headers = () => page().headers;
  expect(headers()).toEqual({'X-Key': 'one'});
  await signIn('anna', 'first');
  expect(headers()).toEqual({'X-Key': 'one', Authorization: 'Bearer first'});
  await signIn('anna', 'second');
  expect(headers()).toEqual({'X-Key': 'one', Authorization: 'Bearer first'});
  await signIn('ben', 'third');
  expect(headers()).toEqual({'X-Key': 'one', Authorization: 'Bearer third'});
});

test('the page reloads with a token that could not be fetched at first', async () => {
  const {signIn} = open({url: PAGE});
  jest.mocked((await loadAuth()).getIdToken).mockRejectedValueOnce(new Error('No network'));
  await signIn('anna', 'first');
  expect(page().headers).toEqual({});
  await signIn('anna', 'second');
  expect(page().headers).toEqual({Authorization: 'Bearer second'});
});

test.each(['javascript:alert(1)', 'file:///etc/hosts', 'intent://pay#Intent;end', ''])(
  'a deep link to "%s" opens nothing',
  (url) => {
    const {route, events} = open({url});
    expect(WebPage).not.toHaveBeenCalled();
    expect(route()).toBe('accountScreen');
    expect(events).toEqual([]);
  },
);

test('headers in a deep link are ignored', () => {
  open({url: PAGE, headers: 'Cookie' as never});
  expect(page().headers).toEqual({});
});

test('the URL is logged without its query', () => {
  const {events} = open({url: `${PAGE}?email=anna@tarvio.example#me`});
  expect(events).toEqual([['webview_open_url', {url: PAGE}]]);
});

test('a payment redirect goes to the system browser and closes the page', () => {
  const openUrl = jest.spyOn(links, 'openUrl').mockResolvedValue();
  const {route} = open({url: PAGE});
  const redirect = 'https://hooks.stripe.com/redirect';
  act(() => {
    expect(page().onShouldStartLoadWithRequest!({url: redirect, isTopFrame: true})).toBe(false);
  });
  expect(openUrl).toHaveBeenCalledWith(redirect);
  expect(route()).toBe('accountScreen');
});

test('a mail link opens the mail app, and the web page stays open', () => {
  const openUrl = jest.spyOn(links, 'openUrl').mockResolvedValue();
  const {route} = open({url: PAGE}, () => <WebView url={PAGE} showClose={false} />);
  expect(page().onShouldStartLoadWithRequest!({url: PAGE, isTopFrame: true})).toBe(true);
  const mail = 'mailto:help@tarvio.example';
  expect(page().onShouldStartLoadWithRequest!({url: mail, isTopFrame: true})).toBe(false);
  expect(openUrl.mock.calls).toEqual([[mail]]);
  expect(route()).toBe('webViewScreen');
});

test('`onClose` is called when the page closes', () => {
  const onClose = jest.fn();
  const {route} = open({url: PAGE}, () => <WebView url={PAGE} onClose={onClose} />);
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', {name: 'Close'}));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(route()).toBe('accountScreen');
});

const page = () => jest.mocked(WebPage).mock.lastCall![0];

/** Opens the web view above another screen. */
function open(params: Routes['webViewScreen'], Screen = WebViewScreen) {
  const events: unknown[] = [];
  const {store} = createStore({
    reducer: createRootReducer({auth, network}),
    middlewares: [
      () => (next) => (action) => {
        const {eventName, params: values} = action as Action & Record<string, unknown>;
        if (eventName) events.push([eventName, values]);
        return next(action);
      },
    ],
  });
  const navigation = openStack(
    {helpScreen: () => null, accountScreen: () => null, webViewScreen: Screen},
    (stack) => <Provider store={store}>{stack}</Provider>,
  );
  act(() => navigation.navigate('accountScreen'));
  act(() => navigation.navigate('webViewScreen', params));
  return {
    events,
    route: () => navigation.getCurrentRoute()?.name,
    /** The token in the store has expired, so the page needs the one of the sign-in service. */
    signIn: async (sub: string, token: string) => {
      jest.mocked((await loadAuth()).getIdToken).mockResolvedValue(token);
      const expired = `before the ${token}`;
      const result = {token: expired, claims: {sub}, expirationTime: '', signInProvider: 'custom'};
      await act(async () => void store.dispatch(refreshTokenSuccess(result, true, false)));
    },
  };
}
