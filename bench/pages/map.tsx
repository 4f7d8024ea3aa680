import '../../src/global.css';
import {useEffect, useState, type ComponentProps} from 'react';
import {registerRootComponent} from 'expo';
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import type {Store} from 'redux';
import {createStore} from '@/app/store';
import {updateNetworkMode, type NetworkMode} from '@/core/network/networkSlice';
import {JourneyRouteOverlay} from '@/journeys/map/JourneyRouteOverlay';
import {MapContainer} from '@/map/MapContainer';
import {MapProvider, useMapStore} from '@/map/MapContext';
import type {Coordinate} from '@/map/mapState';
import {WaypointsView} from '@/map/WaypointsView';
import {createTestSites} from '@/app/development/createTestSites';
import {findCorridor} from './findCorridor';

const Stack = createNativeStackNavigator();
const edgePadding = {top: 110, right: 0, bottom: 0, left: 0};

document.getElementById('splash')?.remove();
registerRootComponent(Scene);

/** Only the app's map. Functions of `window` control it. */
function Scene() {
  const [app] = useState(createStore);
  const {store} = app;
  useEffect(() => {
    const setMode = (mode: NetworkMode) => store.dispatch(updateNetworkMode(mode));
    Object.assign(window, {setMode, findCorridor: () => findCorridor(app)});
  }, [app, store]);
  return (
    <SafeAreaProvider>
      <Provider store={store as Store}>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{headerShown: false}}>
            <Stack.Screen name="map" component={Page} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </SafeAreaProvider>
  );
}

function Page() {
  const [route, setRoute] = useState<Coordinate[]>();
  const [journey, setJourney] = useState<Journey>(noJourney);
  useEffect(() => void Object.assign(window, {setRoute, setJourney}), []);
  return (
    <MapProvider>
      <MapContainer edgePadding={edgePadding}>
        <WaypointsView polylines={route} />
        <JourneyRouteOverlay {...journey} autoFit={false} />
      </MapContainer>
      <ExposeMap />
    </MapProvider>
  );
}

type Journey = Pick<
  ComponentProps<typeof JourneyRouteOverlay>,
  'journeyItems' | 'routeCoordinates'
>;
const noJourney: Journey = {journeyItems: []};

function ExposeMap() {
  const map = useMapStore();
  useEffect(() => void Object.assign(window, {map, createTestSites}), [map]);
  return null;
}
