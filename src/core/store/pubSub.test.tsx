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
let received: unknown[];
beforeEach(() => {
  jest.useFakeTimers();
  store = createStore({reducer: createRootReducer()}).store;
  received = [];
});
afterEach(() => jest.useRealTimers());

const createSubscriber = (name: string) => (action: {id: number}) =>
  void received.push([name, action.id]);
const useSubscriber = ({name}: {name: string}) =>
  useSubscribe(select, createSubscriber(name), [name]);

it('calls subscribers in their order after the dispatch, even if one throws', () => {
  store.dispatch(subscribe(String(select), createSubscriber('first')));
  store.dispatch(
    subscribe(String(select), () => {
      throw new Error('broken');
    }),
  );
  store.dispatch(subscribe(String(select), createSubscriber('last')));
  store.dispatch(select(1));
  store.dispatch(move());
  store.dispatch(select(2));
  expect(received).toEqual([]);
  jest.runAllTimers();
  expect(received).toEqual([
    ['first', 1],
    ['last', 1],
    ['first', 2],
    ['last', 2],
  ]);
});

it('delivers the actions of a subscriber in the same run, after those that were already queued', () => {
  const onMove = () => {
    store.dispatch(select(3));
    expect(jest.getTimerCount()).toBe(0);
  };
  store.dispatch(subscribe(String(move), onMove));
  store.dispatch(subscribe(String(select), createSubscriber('any')));
  store.dispatch(move());
  store.dispatch(select(2));
  jest.advanceTimersToNextTimer();
  expect(received).toEqual([
    ['any', 2],
    ['any', 3],
  ]);
  store.dispatch(select(4));
  jest.advanceTimersToNextTimer();
  expect(received).toHaveLength(3);
});

it('adds a callback only once for each topic, and removes it on request', () => {
  const subscriber = createSubscriber('once');
  const stop = store.dispatch(subscribe(String(select), subscriber));
  store.dispatch(subscribe(String(select), subscriber));
  store.dispatch(select(1));
  jest.runAllTimers();
  expect(received).toEqual([['once', 1]]);

  stop();
  store.dispatch(unsubscribe(String(select), subscriber));
  store.dispatch(select(2));
  jest.runAllTimers();
  expect(received).toHaveLength(1);
});

it('calls the latest callback of a component until it unmounts', () => {
  const {rerender, unmount} = renderHook(useSubscriber, {
    initialProps: {name: 'old'},
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  rerender({name: 'new'});
  store.dispatch(select(1));
  jest.runAllTimers();
  expect(received).toEqual([['new', 1]]);

  store.dispatch(select(2));
  unmount();
  jest.runAllTimers();
  expect(received).toHaveLength(1);
});
