import {act, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {outside} from '@/platform/outside';
import {appStore} from '@/platform/store';
import {AppVersion} from './AppVersion';

test.each([
  ['a newer version', true, async () => true, 1],
  ['no newer version', true, async () => false, 0],
  ['a newer version that nobody shall be told of', false, async () => true, 0],
  ['no answer', true, () => Promise.reject(new Error('no store')), 0],
])('the store has %s', async (_, isButtonEnabled, hasNewer, count) => {
  jest.spyOn(outside.remoteConfig, 'fetchAndActivate').mockResolvedValue();
  jest.spyOn(outside.remoteConfig, 'value').mockReturnValue({
    asBoolean: () => isButtonEnabled,
    asString: String,
    asNumber: Number,
  });
  jest.mocked(appStore.storeHasNewerVersion).mockImplementation(hasNewer);
  render(
    <Provider store={createStore({reducer: createRootReducer()}).store}>
      <AppVersion />
    </Provider>,
  );
  await act(() => new Promise(setImmediate));
  expect(screen.queryAllByRole('button')).toHaveLength(count);
});
