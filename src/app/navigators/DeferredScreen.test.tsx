import {Text} from 'react-native';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {reducer as network} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {DeferredScreen} from './DeferredScreen';

const mockProfile = () => <Text>Anna on tour</Text>;
let mockIsOffline = true;
jest.mock('./deferredScreens', () => {
  if (mockIsOffline) throw new Error('no network');
  return {deferredScreens: {profileScreen: mockProfile}};
});

test('loads a screen on a retry if its code could not be loaded', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const {store} = createStore({reducer: createRootReducer({network})});
  render(
    <Provider store={store}>
      <DeferredScreen route={{name: 'profileScreen'}} />
    </Provider>,
  );
  const retry = await screen.findByText('general.button.retry');
  mockIsOffline = false;
  fireEvent.press(retry);
  expect(await screen.findByText('Anna on tour')).toBeVisible();
});
