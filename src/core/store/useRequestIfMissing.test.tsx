import {waitFor} from '@testing-library/react-native';
import {takeEvery} from 'typed-redux-saga';
import {createResolvableActionsDomain, type ActionOf} from './actions';
import {testHook} from './testHook';
import {useRequestIfMissing} from './useRequestIfMissing';

const [load] = createResolvableActionsDomain('places')('load', {
  init: () => ({}),
  resolve: () => ({}),
  reject: (error: unknown) => ({error}),
});

it.each([
  ['requests again if the store was cleared before the response was rendered', 1, 2],
  ['requests only once if the response has no value', 0, 1],
])('%s', async (_, timesStored, expectedRequests) => {
  let requestCount = 0;
  function* handleLoad({resolve}: ActionOf<typeof load>) {
    requestCount += 1;
    yield resolve();
  }
  function* workflow() {
    yield* takeEvery(String(load), handleLoad);
  }
  const screen = testHook([], {workflow}, () =>
    useRequestIfMissing(undefined, {
      isMissing: true,
      isStored: () => requestCount <= timesStored,
      request: load,
      dependencies: [],
    }),
  );
  const shown = screen.show();
  await waitFor(() => expect([requestCount, shown.current[1]]).toEqual([expectedRequests, false]));
});
