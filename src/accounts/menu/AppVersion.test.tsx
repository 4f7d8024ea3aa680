import {act, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {externalServices} from '@/platform/externalServices';
import {appStore} from '@/platform/store';
import {AppVersion} from './AppVersion';

test.each([
  ['a newer version', true, async () => true, 1],
  ['no newer version', true, async () => false, 0],
  ['a newer version, but the button is disabled', false, async () => true, 0],
  ['no response', true, () => Promise.reject(new Error('no store')), 0],
])(
  'shows an update button only for a newer version: the store has %s',
  async (_, isButtonEnabled, hasNewer, count) => {
    jest.spyOn(externalServices.remoteConfig, 'fetchAndActivate').mockResolvedValue();
    jest.spyOn(externalServices.remoteConfig, 'value').mockReturnValue({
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
  },
);
