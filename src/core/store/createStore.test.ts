import {put, takeEvery} from 'typed-redux-saga';
import {log} from '../log';
import {createStore, createRootReducer, createRootWorkflow} from './createStore';

const ping = {type: 'ping'};

it.each([
  [{initialState: 1}, '"initialState" must be an object'],
  [{reducer: undefined}, '"reducer" must be a function'],
  [{workflow: {}}, '"workflow" must be a function'],
  [{middlewares: {}}, '"middlewares" must be an array'],
])('throws if an option is invalid: %j', (option, message) => {
  const create = () => createStore({reducer: (state = {}) => state, ...option} as never);
  expect(create).toThrow(message);
});

it('replaces a shared reducer by the own one with the same key', () => {
  const reducer = createRootReducer(
    {auth: () => 'shared', map: () => 'shared'},
    {auth: () => 'own', filters: () => 'own'},
  );
  const {store, workflowTask} = createStore({reducer});
  expect(Object.entries(store.getState())).toEqual([
    ['auth', 'own'],
    ['map', 'shared'],
    ['filters', 'own'],
    ['test', 'test'],
  ]);
  expect(workflowTask).toBeUndefined();
  expect(() => createRootReducer(1 as never)).toThrow('Reducers must be a plain object');
});

it('replaces a shared workflow by the own one with the same key', () => {
  const started: string[] = [];
  const start = (name: string) =>
    function* (suffix: string) {
      yield started.push(name + suffix);
    };
  const workflow = createRootWorkflow(
    {search: start('shared search'), photos: start('photos')},
    {search: start('own search'), app: start('app')},
    '!',
  );
  createStore({reducer: createRootReducer(), workflow});
  expect(started).toEqual(['own search!', 'photos!', 'app!']);
});

it('keeps the other workflows running if one fails, at its start or later', () => {
  const logged = jest.spyOn(log, 'error').mockReturnValue();
  const fail = () => {
    throw new Error('broken');
  };
  const workflow = createRootWorkflow({
    failsAtOnce: function* () {
      yield fail();
    },
    failsLater: function* () {
      yield* takeEvery('ping', fail);
    },
    responds: function* () {
      yield* takeEvery('ping', function* () {
        yield* put({type: 'pong'});
      });
    },
  });
  let responseCount = 0;
  const {store, workflowTask} = createStore({
    reducer: (state = {}, {type}) => {
      if (type === 'pong') responseCount++;
      return state;
    },
    workflow,
  });
  store.dispatch(ping);
  store.dispatch(ping);

  expect(responseCount).toBe(2);
  expect(workflowTask?.isRunning()).toBe(true);
  expect(logged.mock.calls).toEqual([
    ['@workflow/failsAtOnce', new Error('broken')],
    ['@workflow/failsLater', new Error('broken')],
  ]);
});
