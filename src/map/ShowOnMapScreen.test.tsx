import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {NavigationRouteContext} from '@react-navigation/native';
import {Provider} from 'react-redux';
import {reducer as network, updateNetworkMode} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {usePoiById} from '@/locations/records/pois';
import {MapContainer} from './MapContainer';
import {useMapContext} from './MapContext';
import {ShowOnMapScreen} from './ShowOnMapScreen';

const mockSetOptions = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({setOptions: mockSetOptions}),
}));
jest.mock('@/locations/records/pois', () => ({usePoiById: jest.fn()}));
jest.mock('./useOfflineTileUrls', () => ({useOfflineTileUrls: jest.fn()}));
jest.mock('./MapContainer', () => ({MapContainer: jest.fn()}));

let map: ReturnType<typeof useMapContext>;
jest.mocked(MapContainer).mockImplementation(function Probe() {
  map = useMapContext();
  return <></>;
});

const retry = jest.fn();
const open = (poi?: object, error?: Error) => {
  jest.mocked(usePoiById).mockReturnValue([poi, !poi && !error, error, retry]);
  const {store} = createStore({reducer: createRootReducer({network})});
  store.dispatch(updateNetworkMode('ONLINE'));
  render(
    <Provider store={store}>
      <NavigationRouteContext value={{key: '', name: 'showOnMapScreen', params: {poiId: '1000'}}}>
        <ShowOnMapScreen />
      </NavigationRouteContext>
    </Provider>,
  );
  fireEvent(screen.root, 'layout', {nativeEvent: {layout: {width: 375, height: 600}}});
  return store;
};

it('shows one site on a satellite map, with its name as the title', () => {
  const {dispatch} = open({
    id: 1000,
    name: 'Cave Fabre',
    type: 'camperplace',
    location: {lat: 43.5, lon: 3.2},
  });
  expect(mockSetOptions).toHaveBeenLastCalledWith(expect.objectContaining({title: 'Cave Fabre'}));
  const site = {latitude: 43.5, longitude: 3.2};
  expect(map).toMatchObject({
    mapStyle: 'hybrid',
    markers: [{...site, id: 'poi-1000', type: 'camperplace'}],
    zoomToCoordinate: {coordinate: site, zoomLevel: 18},
  });
  act(() => void dispatch(updateNetworkMode('OFFLINE')));
  expect(map.mapStyle).toBe('standard');
});

it('shows a map without a pin while the site is loading', () => {
  open();
  expect(mockSetOptions).toHaveBeenLastCalledWith(expect.objectContaining({title: ''}));
  expect(map).toMatchObject({markers: [], zoomToCoordinate: undefined});
});

it('offers another attempt if the site can’t be loaded', () => {
  open(undefined, new Error('no response'));
  fireEvent.press(screen.getByRole('button'));
  expect(retry).toHaveBeenCalledTimes(1);
});
