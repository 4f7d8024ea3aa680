import {useEffect} from 'react';
import {registerRootComponent} from 'expo';
import {Text} from 'react-native';
import {Provider, useSelector as usePlainSelector} from 'react-redux';
import {legacy_createStore, type Store} from 'redux';
import {createStore} from '@/app/store';
import {getLocale} from '@/core/configs/configsSlice';
import {getNetworkInfo, updateNetworkState} from '@/core/network/networkSlice';
import {useSelector} from '@/core/store/hooks';

const SELECTORS = 200;
const DISPATCHES = 2000;

/** The app's store with all slices and workflows, and a bare store with a single value. */
const app = createStore().store;
const bare = legacy_createStore((count: number = 0) => count + 1);

const AppReader = ({index}: {index: number}) => {
  useSelector(index % 2 ? getLocale : (state) => getNetworkInfo(state).mode);
  return null;
};
const BareReader = () => {
  usePlainSelector((count: number) => count > 0);
  return null;
};

const readings = [
  {type: 'wifi', isConnected: true},
  {type: 'cellular', isConnected: true},
] as const;

/** Milliseconds for one dispatch that changes the state, but nothing that a component reads. */
const time = (dispatch: (round: number) => unknown) => {
  const start = performance.now();
  for (let round = 0; round < DISPATCHES; round++) dispatch(round);
  return (performance.now() - start) / DISPATCHES;
};

const measure = () => {
  const times = {app: [] as number[], bare: [] as number[]};
  for (let run = 0; run < 9; run++) {
    times.app.push(time((round) => app.dispatch(updateNetworkState(readings[round % 2]))));
    times.bare.push(time(() => bare.dispatch({type: 'count'})));
  }
  Object.assign(window, {times});
};

registerRootComponent(() => {
  useEffect(measure, []);
  const indexes = Array.from({length: SELECTORS}, (_, index) => index);
  return (
    <>
      <Provider store={app as Store}>
        {indexes.map((index) => (
          <AppReader key={index} index={index} />
        ))}
      </Provider>
      <Provider store={bare}>
        {indexes.map((index) => (
          <BareReader key={index} />
        ))}
      </Provider>
      <Text>Measured</Text>
    </>
  );
});
