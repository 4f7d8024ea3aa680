import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {useIsFocused} from '@react-navigation/native';
import {Provider} from 'react-redux';
import {reducer as configs} from '@/core/configs/configsSlice';
import {NetworkMode, reducer as network, updateNetworkMode} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import type {Action} from '@/core/store/actions';
import * as platform from '@/platform/map';
import {camera} from '@/platform/map/fakeMap';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {MapContainer, type MapContainerProps} from './MapContainer';
import {MapProvider, useMapStore} from './MapContext';
import {MapMode, type MapFields} from './mapState';
import {reducer as geolocation, updateGeolocation} from './positionSlice';

const mockLogEvent = jest.fn();
jest.mock('@/services/analytics/useAnalytics', () => ({
  useAnalytics: () => ({logEvent: mockLogEvent}),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(() => true),
}));

const edgePadding = {top: 100, right: 0, bottom: 50, left: 0};
const utrecht = {latitude: 52, longitude: 5};
const berlin = {latitude: 52.5, longitude: 13.4};

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

/** In steps, since what is drawn in between may start other timers. */
const wait = (ms: number) => {
  for (let step = 0; step < ms; step += 50) void act(() => jest.advanceTimersByTime(50));
};

/** A map that has just opened: it isn't ready yet. */
const open = (props: Partial<MapContainerProps> = {}) => {
  const {store} = createStore({reducer: createRootReducer({configs, network, geolocation})});
  const state: {current?: ReturnType<typeof useMapStore>} = {};
  const Screen = () => {
    state.current = useMapStore();
    return <MapContainer edgePadding={edgePadding} {...props} />;
  };
  render(
    <Provider store={store}>
      <MapProvider>
        <Screen />
      </MapProvider>
    </Provider>,
  );
  return {
    dispatch: (action: Action) => act(() => void store.dispatch(action)),
    set: (fields: Partial<MapFields>) => act(() => state.current!.setState(fields)),
    read: () => state.current!.getState(),
  };
};

describe('camera requests', () => {
  it('move the camera once, when the map is ready', () => {
    const map = open();
    const request = {coordinate: utrecht, zoomLevel: 12, animated: true};
    map.set({zoomToCoordinate: request});
    wait(150);
    expect(camera.moveTo).not.toHaveBeenCalled();
    wait(50);
    expect(camera.moveTo.mock.calls).toEqual([[{center: [5, 52], zoom: 11}, expect.any(Number)]]);

    map.set({zoomToCoordinate: request});
    wait(1000);
    expect(camera.moveTo).toHaveBeenCalledTimes(1);
    map.set({zoomToCoordinate: {...request, animated: false}});
    wait(1000);
    expect(camera.moveTo).toHaveBeenLastCalledWith({center: [5, 52], zoom: 11}, 0);
  });

  it('fit all places into the area inside the padding', () => {
    const map = open();
    map.set({fitToCoordinates: {coordinates: [], animated: false}});
    wait(1000);
    expect(camera.fitBounds).not.toHaveBeenCalled();
    const own = {top: 1, right: 2, bottom: 3, left: 4};
    for (const padding of [undefined, own]) {
      map.set({
        fitToCoordinates: {
          coordinates: [berlin, utrecht],
          edgePadding: padding,
          animated: false,
        },
      });
      wait(100);
      expect(camera.fitBounds).toHaveBeenLastCalledWith([5, 52, 13.4, 52.5], {
        padding: padding ?? edgePadding,
        ms: 0,
      });
    }
  });

  it.each([
    ['centres the map on the traveller', {}, undefined, 1],
    ['stays where a screen has moved the map', {}, {coordinate: berlin, zoomLevel: 9}, 0],
    ['stays on a route', {mapMode: MapMode.ROUTE}, undefined, 0],
  ])('%s', (_, props, zoomToCoordinate, times) => {
    const map = open(props);
    map.set({zoomToCoordinate});
    wait(1000);
    camera.moveTo.mockClear();
    map.dispatch(updateGeolocation(utrecht.latitude, utrecht.longitude));
    wait(300);
    map.dispatch(updateGeolocation(berlin.latitude, berlin.longitude));
    wait(1000);
    expect(camera.moveTo).toHaveBeenCalledTimes(times);
  });
});

describe('presses', () => {
  it('select a site, and deselect it if they are next to the pins', () => {
    const onMapLongPress = jest.fn();
    const map = open({onMapLongPress});
    map.set({markers: [{id: 'poi-12', ...utrecht, type: 'camping'}]});
    fireEvent.press(screen.getByTestId('poi-12'));
    expect(map.read().selectedMarkerId).toBe('poi-12');
    expect(mockLogEvent).toHaveBeenCalledWith(ANALYTICS_EVENT.MAP_MARKER_CLICK, {
      markerType: 'camping',
      mapMode: MapMode.LOCATION,
      poiId: 'poi-12',
      id: 'poi-12',
    });
    fireEvent(screen.getByTestId('map'), 'press', [5, 52]);
    expect(map.read().selectedMarkerId).toBeUndefined();

    fireEvent.press(screen.getByTestId('poi-12'));
    onMapLongPress.mockImplementation(() => expect(map.read().selectedMarkerId).toBeUndefined());
    fireEvent(screen.getByTestId('map'), 'longPress', [5, 52]);
    expect(onMapLongPress).toHaveBeenCalledWith(utrecht);
  });

  it('on the start or end of a route are only logged', () => {
    const map = open({mapMode: MapMode.ROUTE});
    map.set({markers: [{id: 'route-7-start', ...utrecht, type: 'route-start'}]});
    fireEvent.press(screen.getByTestId('route-7-start'));
    expect(map.read().selectedMarkerId).toBeUndefined();
    expect(mockLogEvent.mock.lastCall![1]).toMatchObject({markerType: 'route-start'});
  });

  it.each([
    [11.4, 12.4],
    [21.5, 22],
  ])('on a cluster zoom in: from %d to %d', (zoomLevel, wanted) => {
    const map = open();
    map.set({zoomLevel, clusters: [{id: 'c', total: 40, center: {lat: 52, lon: 5}}]});
    fireEvent.press(screen.getByTestId('c'));
    expect(map.read().zoomToCoordinate).toEqual({
      coordinate: utrecht,
      zoomLevel: wanted,
      animated: true,
    });
  });
});

it('re-renders only two of 300 pins when another is selected', () => {
  const map = open();
  map.set({
    markers: Array.from({length: 300}, (_, id) => ({id, ...utrecht})),
    selectedMarkerId: 1,
  });
  wait(1000);
  const layers = jest.spyOn(platform, 'MapShapes');
  const pins = jest.spyOn(platform, 'MapPin');
  map.set({selectedMarkerId: 2});
  wait(1000);
  expect(layers).not.toHaveBeenCalled();
  expect(new Set(pins.mock.calls.map(([{id}]) => id))).toEqual(new Set(['1', '2']));
});

it.each([9, 10])('clusters ten sites offline, but not nine: %d', (count) => {
  const map = open();
  map.dispatch(updateNetworkMode(NetworkMode.OFFLINE));
  const {latitude, longitude} = map.read().region!;
  map.set({
    markers: Array.from({length: count}, (_, index) => ({
      id: `poi-${index}`,
      latitude,
      longitude: longitude + index / 1000,
    })),
  });
  expect(screen.queryAllByTestId(/^poi-/)).toHaveLength(count === 9 ? 9 : 0);
});

it('does not change the pins while another screen covers the map', () => {
  const map = open();
  map.set({markers: [{id: 'poi-1', ...utrecht}]});
  jest.mocked(useIsFocused).mockReturnValue(false);
  map.set({clusters: []});
  map.set({markers: [{id: 'poi-2', ...utrecht}]});
  expect(screen.queryByTestId('poi-2')).toBeNull();
  jest.mocked(useIsFocused).mockReturnValue(true);
  map.set({clusters: []});
  screen.getByTestId('poi-2');
});

it('shows a retry button if the map fails to load', () => {
  open();
  fireEvent(screen.getByTestId('map'), 'fail', new Error('no style'));
  fireEvent.press(screen.getByText('general.button.retry'));
  expect(screen.queryByText('general.button.retry')).toBeNull();
});
