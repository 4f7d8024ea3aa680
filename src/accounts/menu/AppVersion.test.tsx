import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {externalServices} from '@/platform/externalServices';
import {links} from '@/platform/links';
import {appStore} from '@/platform/store';
import {AppVersion} from './AppVersion';

const show = async (isButtonEnabled: boolean, hasNewerVersion: () => Promise<boolean>) => {
  jest.spyOn(externalServices.remoteConfig, 'fetchAndActivate').mockResolvedValue();
  jest.spyOn(externalServices.remoteConfig, 'value').mockReturnValue({
    asBoolean: () => isButtonEnabled,
    asString: String,
    asNumber: Number,
  });
  jest.mocked(appStore.storeHasNewerVersion).mockImplementation(hasNewerVersion);
  render(
    <Provider store={createStore({reducer: createRootReducer()}).store}>
      <AppVersion />
    </Provider>,
  );
  await act(() => new Promise(setImmediate));
};

test.each([
  ['no newer version', true, async () => false],
  ['a newer version, but the button is disabled', false, async () => true],
  ['no response', true, () => Promise.reject(new Error('no store'))],
])('shows no update button if the store has %s', async (_, isButtonEnabled, hasNewerVersion) => {
  await show(isButtonEnabled, hasNewerVersion);
  expect(screen.queryByRole('button')).toBeNull();
});

test('opens the store for a newer version', async () => {
  const openUrl = jest.spyOn(links, 'openUrl').mockResolvedValue();
  await show(true, async () => true);
  fireEvent.press(screen.getByRole('button'));
  expect(openUrl).toHaveBeenCalledWith(expect.stringContaining('play.google.com/store'));
});
