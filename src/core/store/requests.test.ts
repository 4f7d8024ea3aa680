import {delay, put, takeEvery} from 'typed-redux-saga';
import {log} from '../log';
import {createResolvableActionsDomain, type ActionOf} from './actions';
import {createStore} from './createStore';
import {createDraftReducer, getSlice} from './draftReducer';
import {takeEveryRequest, takeLatestRequest, type Workflow} from './workflows';

type Behaviour =
  | 'resolve'
  | 'resolve without an action'
  | 'refuse'
  | 'crash'
  | 'take a moment'
  | 'take long';

const [load, loadSuccess, loadFail] = createResolvableActionsDomain('places')('load', {
  init: (behaviour: Behaviour) => ({behaviour}),
  resolve: (name: string) => ({name}),
  reject: (error: unknown) => ({error}),
});

const [find, , findFail] = createResolvableActionsDomain('places')('find', {
  init: (id: number) => ({id}),
  resolve: () => ({}),
  reject: (id: number, error: unknown) => ({id, error}),
});
function* handleFind() {
  yield* delay(1);
  throw new Error('lost');
}

const places = createDraftReducer<string[]>(
  'places',
  {
    [String(loadSuccess)]: (draft, {name}: ActionOf<typeof loadSuccess>) => {
      if (name === 'unknown') throw new Error('no such place');
      draft.push(name);
    },
    [String(loadFail)]: () => ['failed'],
  },
  [],
);

function* handleLoad({behaviour, resolve, reject}: ActionOf<typeof load>) {
  if (behaviour === 'take long') yield* delay(60_000);
  if (behaviour === 'take a moment') yield* delay(20);
  if (behaviour === 'crash') throw new Error('crashed');
  if (behaviour === 'refuse') yield* put(reject(new Error('refused')));
  const success = resolve('Delft');
  if (behaviour === 'resolve') yield* put(success);
}

const open = (workflow: Workflow) => {
  const {store} = createStore({
    reducer: (state = {}, action) => ({places: places(getSlice(places)(state), action)}),
    workflow: workflow as () => Generator,
  });
  return {dispatch: store.dispatch, getPlaces: () => getSlice(places)(store.getState())};
};
const handleLatest = function* () {
  yield* takeLatestRequest(load, handleLoad);
};

beforeEach(() => void jest.spyOn(log, 'error').mockReturnValue());

it('resolves a request after the reducers have handled its success action', async () => {
  const {dispatch, getPlaces} = open(handleLatest);
  const placesAtResolve = dispatch(load('resolve')).then(({name}) => [name, getPlaces()]);
  expect(await placesAtResolve).toEqual(['Delft', ['Delft']]);
});

it('resolves a request even if its success action is never dispatched', async () => {
  const {dispatch, getPlaces} = open(handleLatest);
  expect(await dispatch(load('resolve without an action'))).toEqual(loadSuccess('Delft'));
  expect(getPlaces()).toEqual([]);
});

it('rejects with the fail action', async () => {
  const {dispatch, getPlaces} = open(handleLatest);
  await expect(dispatch(load('refuse'))).rejects.toEqual(loadFail(new Error('refused')));
  expect(getPlaces()).toEqual(['failed']);
});

it('causes no unhandled rejection if nobody awaits the request', async () => {
  const onUnhandled = jest.fn();
  process.on('unhandledRejection', onUnhandled);
  const {dispatch} = open(handleLatest);
  void dispatch(load('refuse'));
  await new Promise((resolve) => setTimeout(resolve, 10));
  process.off('unhandledRejection', onUnhandled);
  expect(onUnhandled).not.toHaveBeenCalled();
});

it('rejects a request that a newer one has replaced', async () => {
  const {dispatch, getPlaces} = open(handleLatest);
  const replaced = dispatch(load('take long'));
  await dispatch(load('resolve'));
  await expect(replaced).rejects.toMatchObject({type: String(loadFail)});
  expect(getPlaces()).toEqual(['Delft']);
});

it('rejects a request whose handler throws, and handles the next one', async () => {
  const {dispatch} = open(handleLatest);
  await expect(dispatch(load('crash'))).rejects.toEqual(loadFail(new Error('crashed')));
  expect(await dispatch(load('resolve'))).toEqual(loadSuccess('Delft'));
});

it('handles requests in parallel, and rejects only the one that fails', async () => {
  const {dispatch} = open(function* () {
    yield* takeEveryRequest(load, handleLoad);
    yield* takeEveryRequest(find, handleFind, ({id, reject}, error) => reject(id, error));
  });
  const long = dispatch(load('take a moment'));
  const found = dispatch(find(7));
  await expect(dispatch(load('crash'))).rejects.toEqual(loadFail(new Error('crashed')));
  expect(await dispatch(load('resolve'))).toEqual(loadSuccess('Delft'));
  await expect(found).rejects.toEqual(findFail(7, new Error('lost')));
  expect(await long).toEqual(loadSuccess('Delft'));
});

it('throws the error of a reducer to the caller of dispatch', () => {
  const {dispatch, getPlaces} = open(function* () {
    yield* takeEvery('never', handleLoad);
  });
  expect(() => dispatch(loadSuccess('unknown'))).toThrow('no such place');
  expect(getPlaces()).toEqual([]);
});
