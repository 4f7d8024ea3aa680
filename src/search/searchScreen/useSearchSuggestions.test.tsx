import type {ReactNode} from 'react';
import {act, renderHook, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {SWRConfig} from 'swr';
import {getSearchSuggestions} from '@/api/search';
import type {Locale} from '@/core/configs/configsSlice';
import {reducer as network, updateNetworkMode, type NetworkMode} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {IntlProvider} from '@/i18n/IntlProvider';
import {getOfflineSearchDriver} from '../drivers/offline/offlineSearchDriver';
import {useSearchSuggestions} from './useSearchSuggestions';

jest.mock('@/api/search', () => ({getSearchSuggestions: jest.fn()}));
jest.mock('@/core/remoteFlags', () => ({useShowMicroCampings: () => false}));

type MockResponse = {data?: unknown; error?: unknown};
type Options = {query: {query: string}; signal: AbortSignal};

/** Mocks the service. Requests wait for `respond`, and reject when they are aborted. */
const holdResponses = () => {
  const open = new Map<string, (response: MockResponse) => void>();
  const requestedQueries: string[] = [];
  jest.mocked(getSearchSuggestions as jest.Mock).mockImplementation(
    ({query: {query}, signal}: Options) =>
      new Promise((resolve, reject) => {
        requestedQueries.push(query);
        open.set(query, resolve);
        signal.addEventListener('abort', () => reject(new DOMException('Aborted', 'AbortError')));
      }),
  );
  const respond = (query: string, value: MockResponse = {data: [{id: query}]}) =>
    act(async () => open.get(query)!(value));
  return {requestedQueries, respond};
};

const start = (mode: NetworkMode = 'ONLINE') => {
  const {store} = createStore({reducer: createRootReducer({network})});
  store.dispatch(updateNetworkMode(mode));
  const cache = new Map();
  let locale: Locale = 'en';
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>
      <SWRConfig value={{provider: () => cache, loadingTimeout: 0, errorRetryInterval: 20}}>
        <IntlProvider locale={locale} messages={undefined}>
          {children}
        </IntlProvider>
      </SWRConfig>
    </Provider>
  );
  const {result, rerender} = renderHook(
    ({query}: {query: string}) => useSearchSuggestions({query}),
    {wrapper, initialProps: {query: ''}},
  );
  return {
    type: async (query: string) => {
      await act(async () => rerender({query}));
      // The cache forgets a cancelled request only with the next timers.
      await act(() => new Promise((resolve) => setTimeout(resolve, 5)));
    },
    /** Takes effect when the next text is typed. */
    setLocale: (next: Locale) => (locale = next),
    shown: () => result.current.suggestions?.map(({id}) => id),
    state: () => result.current,
  };
};

it('shows the suggestions for the current text, even if it changes quickly', async () => {
  const {requestedQueries, respond} = holdResponses();
  const {type, shown, state} = start();
  await type('a');
  await respond('a');
  expect(shown()).toEqual(['a']);

  await type('am');
  await type('ams');
  expect(shown()).toEqual(['a']);
  expect(state().isLoading).toBe(true);
  await respond('ams');
  expect(shown()).toEqual(['ams']);

  // The first request for this text was cancelled, so a new one is needed.
  await type('am');
  expect(state().isLoading).toBe(true);
  await respond('am');
  expect(shown()).toEqual(['am']);

  await type('ams');
  expect(state()).toMatchObject({suggestions: [{id: 'ams'}], isLoading: false});
  await type('');
  expect(state()).toMatchObject({suggestions: undefined, isLoading: false});
  expect(requestedQueries).toEqual(['a', 'am', 'ams', 'am']);
});

it('fetches the suggestions for a text again in another language', async () => {
  const {requestedQueries, respond} = holdResponses();
  const {type, setLocale} = start();
  await type('a');
  await respond('a');
  await type('');
  setLocale('de');
  await type('a');
  expect(requestedQueries).toEqual(['a', 'a']);
});

it.each<[string, MockResponse]>([
  ['an error response', {error: {errors: []}}],
  ['an invalid response', {data: {}}],
])('shows no suggestions after %s, and retries', async (_, failure) => {
  const {respond} = holdResponses();
  const {type, shown, state} = start();
  await type('a');
  await respond('a');
  await type('am');
  await respond('am', failure);
  expect(shown()).toBeUndefined();
  expect(state().error).toBeDefined();

  await waitFor(() => expect(state().isLoading).toBe(true));
  await respond('am');
  expect(shown()).toEqual(['am']);
});

it('searches the downloaded countries while offline, and keeps the suggestions when the text is cleared', async () => {
  const {requestedQueries} = holdResponses();
  const fetchSuggestions = jest
    .spyOn(getOfflineSearchDriver(), 'fetchSuggestions')
    .mockImplementation(async ([{value}]) => {
      const items = [{id: String(value)}];
      return {items, suggestions: items, total: 1};
    });
  const {type, shown} = start('OFFLINE');
  await type('ab');
  expect(shown()).toEqual(['ab']);
  await type('');
  expect(shown()).toEqual(['ab']);
  expect(fetchSuggestions).toHaveBeenCalledTimes(1);
  expect(requestedQueries).toEqual([]);
});

it('sends no request before the network mode is known', async () => {
  const {requestedQueries} = holdResponses();
  const {type, state} = start('NOT_SET');
  await type('a');
  expect(state()).toMatchObject({suggestions: undefined, isLoading: false, error: undefined});
  expect(requestedQueries).toEqual([]);
});
