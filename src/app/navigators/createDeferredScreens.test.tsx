import {Text} from 'react-native';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {reducer as network} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {createDeferredScreens} from './createDeferredScreens';

const mockHelp = () => <Text>How can we help?</Text>;
let mockIsOffline = true;
jest.mock('./deferredScreens', () => {
  if (mockIsOffline) throw new Error('no network');
  return {deferredScreens: {helpScreen: mockHelp}};
});

test('loads a screen on a retry if its code could not be loaded', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const {helpScreen: Help} = createDeferredScreens(['helpScreen']);
  const {store} = createStore({reducer: createRootReducer({network})});
  render(<Provider store={store}>{Help && <Help />}</Provider>);
  const retry = await screen.findByText('general.button.retry');
  mockIsOffline = false;
  fireEvent.press(retry);
  expect(await screen.findByText('How can we help?')).toBeVisible();
});
