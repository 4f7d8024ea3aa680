import {useNavigation} from '@react-navigation/native';
import {act, renderHook} from '@testing-library/react-native';
import {set} from '@/core/configRegistry';
import {links} from '@/platform/links';
import {useCIOEmailTracking} from './useCIOEmailTracking';

jest.mock('@react-navigation/native', () => ({useNavigation: jest.fn()}));

const navigate = jest.fn();
let request: jest.SpyInstance;

/** Starts the app with the first link, and opens the others while it runs. */
const openLinks = async (...urls: string[]) => {
  jest.spyOn(links, 'initialUrl').mockResolvedValue(urls[0]);
  const onUrl = jest.spyOn(links, 'onUrl').mockReturnValue(() => {});
  renderHook(useCIOEmailTracking);
  await act(async () => {});
  for (const url of urls.slice(1)) onUrl.mock.lastCall![0](url);
};
const shownUrls = () => navigate.mock.calls.map(([, {params}]) => params.url);
const reportedUrls = () => request.mock.calls.map(([url]) => url);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useNavigation).mockReturnValue({navigate});
  navigate.mockClear();
  set('CUSTOMERIO_EMAIL_TRACKING_URL', 'https://mail.example');
  request = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  for (const level of ['error', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('shows the page at once and reports each link a second later', async () => {
  const target = 'https://www.youtube.com/watch?v=7';
  const once = encodeURIComponent(target);
  await openLinks(
    `tarvio://?link_id=a/b?&redirect_to=${once}`,
    `tarvio://?link_id=2&redirect_to=${encodeURIComponent(once)}`,
  );
  expect(navigate).toHaveBeenCalledWith('appNavigator', {
    screen: 'webViewScreen',
    params: {url: target},
  });
  expect(shownUrls()).toEqual([target, target]);
  expect(reportedUrls()).toEqual([]);
  jest.advanceTimersByTime(1000);
  expect(request.mock.calls).toEqual([
    ['https://mail.example/click/a%2Fb%3F', {method: 'POST'}],
    ['https://mail.example/click/2', {method: 'POST'}],
  ]);
});

it.each([
  ['https://notyoutube.com'],
  ['https://youtube.com.evil.example'],
  ['https://youtube.com@evil.example'],
  ['intent://youtube.com/#Intent;scheme=bank;end'],
  ['javascript://youtube.com/%0Aalert(1)'],
  ['//youtube.com'],
  ['https://youtube.com/100%'],
])('reports the link but does not open %s', async (target) => {
  await openLinks(`tarvio://?link_id=1&redirect_to=${encodeURIComponent(target)}`);
  jest.advanceTimersByTime(1000);
  expect(shownUrls()).toEqual([]);
  expect(reportedUrls()).toHaveLength(1);
});

it('ignores other links, and still reports those after them', async () => {
  await openLinks('tarvio://?redirect_to=https://youtube.com', 'no address', 'tarvio://?link_id=3');
  jest.advanceTimersByTime(1000);
  expect(shownUrls()).toEqual([]);
  expect(reportedUrls()).toEqual(['https://mail.example/click/3']);
  const missing = 'No link_id parameter found in deep link URL';
  expect(jest.mocked(console.error).mock.calls).toEqual([[missing], [missing]]);
});

it.each([
  [
    'an error response',
    'warn',
    () => Promise.resolve(new Response('', {status: 503, statusText: 'Busy'})),
  ],
  ['a lost connection', 'error', () => Promise.reject(new TypeError('Failed to fetch'))],
] as const)('only logs %s', async (_, level, handleRequest) => {
  request.mockImplementation(handleRequest);
  await openLinks('tarvio://?link_id=1');
  await jest.advanceTimersByTimeAsync(1000);
  expect(console[level]).toHaveBeenCalledTimes(1);
});
