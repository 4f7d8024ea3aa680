import {renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {createActions} from './actions';
import {createRootReducer, createStore} from './createStore';
import {subscribe, unsubscribe, useSubscribe} from './pubSub';

const {select, move} = createActions('map', {
  select: (id: number) => ({id}),
  move: () => ({}),
});

let store: ReturnType<typeof createStore>['store'];
let told: unknown[];
beforeEach(() => {
  jest.useFakeTimers();
  store = createStore({reducer: createRootReducer()}).store;
  told = [];
});
afterEach(() => jest.useRealTimers());

const teller = (name: string) => (action: {id: number}) => void told.push([name, action.id]);
const useTeller = ({name}: {name: string}) => useSubscribe(select, teller(name), [name]);

it('tells subscribers in their order, after the dispatch, past one that throws', () => {
  store.dispatch(subscribe(String(select), teller('first')));
  store.dispatch(
    subscribe(String(select), () => {
      throw new Error('broken');
    }),
  );
  store.dispatch(subscribe(String(select), teller('last')));
  store.dispatch(select(1));
  store.dispatch(move());
  store.dispatch(select(2));
  expect(told).toEqual([]);
  jest.runAllTimers();
  expect(told).toEqual([
    ['first', 1],
    ['last', 1],
    ['first', 2],
    ['last', 2],
  ]);
});

it('delivers what a subscriber dispatches in the same run, after what was queued before', () => {
  const onMove = () => {
    store.dispatch(select(3));
    expect(jest.getTimerCount()).toBe(0);
  };
  store.dispatch(subscribe(String(move), onMove));
  store.dispatch(subscribe(String(select), teller('any')));
  store.dispatch(move());
  store.dispatch(select(2));
  jest.advanceTimersToNextTimer();
  expect(told).toEqual([
    ['any', 2],
    ['any', 3],
  ]);
  store.dispatch(select(4));
  jest.advanceTimersToNextTimer();
  expect(told).toHaveLength(3);
});

it('holds a callback once for each topic and forgets it on request', () => {
  const tell = teller('once');
  const stop = store.dispatch(subscribe(String(select), tell));
  store.dispatch(subscribe(String(select), tell));
  store.dispatch(select(1));
  jest.runAllTimers();
  expect(told).toEqual([['once', 1]]);

  stop();
  store.dispatch(unsubscribe(String(select), tell));
  store.dispatch(select(2));
  jest.runAllTimers();
  expect(told).toHaveLength(1);
});

it('tells a component with its latest callback until it unmounts', () => {
  const {rerender, unmount} = renderHook(useTeller, {
    initialProps: {name: 'old'},
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  rerender({name: 'new'});
  store.dispatch(select(1));
  jest.runAllTimers();
  expect(told).toEqual([['new', 1]]);

  store.dispatch(select(2));
  unmount();
  jest.runAllTimers();
  expect(told).toHaveLength(1);
});
