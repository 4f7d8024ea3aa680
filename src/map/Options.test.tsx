import {Text} from 'react-native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {getNetworkMode, reducer as network, updateNetworkMode} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {reducer as offline} from '@/offline/offlineSlice';
import {deleteAllPackages, insertPackage} from '@/offline/packages';
import {alert} from '@/platform/dialogs';
import {MapProvider, useMapStyle} from './MapContext';
import {Options} from './Options';
import {useRestoreBaseMap} from './view/useRestoreBaseMap';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({navigate: mockNavigate}),
}));

const luxembourg = {
  id: 23,
  lastUpdatedDate: '2027-05-01T00:00:00Z',
  name: 'Luxembourg',
  usedSpace: 1,
  tilesDir: '/tiles/23',
  photosDir: '/photos/23',
  boundingBox: '5.7,49.4,6.5,50.2,',
};

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, 'info').mockImplementation();
  await deleteAllPackages();
});

it('changes the style of its own map immediately, and closes', async () => {
  const {onClose} = open();
  await press('Map');
  expect(onClose).not.toHaveBeenCalled();
  await press('Satellite');
  expect(styles()).toEqual(['hybrid', 'standard']);
  expect(onClose).toHaveBeenCalledTimes(1);
  await press('Map');
  expect(styles()).toEqual(['standard', 'standard']);
  expect(alert).not.toHaveBeenCalled();
});

it('offers to open the downloads if no country is downloaded', async () => {
  const {mode} = open();
  await press('Offline');
  await pressAlertButton('Choose a country');
  expect(mockNavigate.mock.calls).toEqual([['menuNavigator', {screen: 'offlineScreen'}]]);
  expect(mode()).toBe('ONLINE');
  expect(styles()).toEqual(['standard', 'standard']);
});

it('switches to offline mode and back if the traveller confirms it', async () => {
  await insertPackage(luxembourg);
  const {mode, onClose} = open();
  await press('Offline');
  await pressAlertButton('Cancel');
  expect([mode(), ...styles()]).toEqual(['ONLINE', 'standard', 'standard']);
  expect(onClose).not.toHaveBeenCalled();

  await press('Offline');
  expect((await waitForAlert())[0]).toBe('Go offline?');
  await pressAlertButton('Switch');
  expect([mode(), ...styles()]).toEqual(['OFFLINE', 'none', 'standard']);
  expect(onClose).toHaveBeenCalledTimes(1);

  await press('Satellite');
  expect((await waitForAlert())[0]).toBe('Go back online?');
  await pressAlertButton('Switch');
  expect([mode(), ...styles()]).toEqual(['ONLINE', 'hybrid', 'standard']);
});

it('restores the base map of all maps when the app goes online', async () => {
  const {mode, setMode} = open();
  setMode('OFFLINE');
  expect(screen.getByRole('radio', {name: 'Offline'})).toBeChecked();
  expect(styles()).toEqual(['none', 'standard']);
  setMode('ONLINE');
  expect(styles()).toEqual(['standard', 'standard']);
  await press('Satellite');
  expect(mode()).toBe('ONLINE');
});

/** The panel over one map, and another map behind it. */
const open = () => {
  const {store} = createStore({reducer: createRootReducer({network, offline})});
  store.dispatch(updateNetworkMode('ONLINE'));
  const onClose = jest.fn();
  render(
    <Provider store={store}>
      <IntlProvider locale="en" messages={english}>
        <MapProvider>
          <MapStyleProbe />
          <Options onClose={onClose} />
        </MapProvider>
        <MapProvider>
          <MapStyleProbe />
        </MapProvider>
      </IntlProvider>
    </Provider>,
  );
  return {
    onClose,
    mode: () => getNetworkMode(store.getState()),
    setMode: (mode: 'ONLINE' | 'OFFLINE') =>
      act(() => void store.dispatch(updateNetworkMode(mode))),
  };
};

function MapStyleProbe() {
  useRestoreBaseMap();
  return <Text testID="ground">{useMapStyle().mapStyle}</Text>;
}
const styles = () => screen.getAllByTestId('ground').map(({props}) => props.children);

const press = (name: string) =>
  act(async () => {
    fireEvent.press(screen.getByRole('radio', {name}));
  });
const waitForAlert = async () => {
  await waitFor(() => expect(alert).toHaveBeenCalled());
  return jest.mocked(alert).mock.lastCall!;
};
const pressAlertButton = async (name: string) => {
  const [, , buttons] = await waitForAlert();
  jest.mocked(alert).mockClear();
  await act(async () => buttons!.find(({text}) => text === name)!.onPress?.());
};
