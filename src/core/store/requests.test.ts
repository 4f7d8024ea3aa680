import {delay, put, takeEvery} from 'typed-redux-saga';
import {log} from '../log';
import {createResolvableActionsDomain, type ActionOf} from './actions';
import {createStore} from './createStore';
import {createDraftReducer, getSlice} from './draftReducer';
import {takeEveryRequest, takeLatestRequest, type Workflow} from './workflows';

type Answer = 'answer' | 'answer silently' | 'refuse' | 'crash' | 'take a moment' | 'take long';

const [load, loadSuccess, loadFail] = createResolvableActionsDomain('places')('load', {
  init: (how: Answer) => ({how}),
  resolve: (name: string) => ({name}),
  reject: (error: unknown) => ({error}),
});

const [find, , findFail] = createResolvableActionsDomain('places')('find', {
  init: (id: number) => ({id}),
  resolve: () => ({}),
  reject: (id: number, error: unknown) => ({id, error}),
});
function* answerFind() {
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

function* answerLoad({how, resolve, reject}: ActionOf<typeof load>) {
  if (how === 'take long') yield* delay(60_000);
  if (how === 'take a moment') yield* delay(20);
  if (how === 'crash') throw new Error('crashed');
  if (how === 'refuse') yield* put(reject(new Error('refused')));
  const success = resolve('Delft');
  if (how === 'answer') yield* put(success);
}

const open = (workflow: Workflow) => {
  const {store} = createStore({
    reducer: (state = {}, action) => ({places: places(getSlice(places)(state), action)}),
    workflow: workflow as () => Generator,
  });
  return {dispatch: store.dispatch, getPlaces: () => getSlice(places)(store.getState())};
};
const answerLatest = function* () {
  yield* takeLatestRequest(load, answerLoad);
};

beforeEach(() => void jest.spyOn(log, 'error').mockReturnValue());

it('fulfils a request after the reducers have seen its success', async () => {
  const {dispatch, getPlaces} = open(answerLatest);
  const placesThen = dispatch(load('answer')).then(({name}) => [name, getPlaces()]);
  expect(await placesThen).toEqual(['Delft', ['Delft']]);
});

it('fulfils a request whose success is never dispatched', async () => {
  const {dispatch, getPlaces} = open(answerLatest);
  expect(await dispatch(load('answer silently'))).toEqual(loadSuccess('Delft'));
  expect(getPlaces()).toEqual([]);
});

it('rejects with the fail action', async () => {
  const {dispatch, getPlaces} = open(answerLatest);
  await expect(dispatch(load('refuse'))).rejects.toEqual(loadFail(new Error('refused')));
  expect(getPlaces()).toEqual(['failed']);
});

it('keeps a rejection silent that nobody awaits', async () => {
  const onUnhandled = jest.fn();
  process.on('unhandledRejection', onUnhandled);
  const {dispatch} = open(answerLatest);
  void dispatch(load('refuse'));
  await new Promise((resolve) => setTimeout(resolve, 10));
  process.off('unhandledRejection', onUnhandled);
  expect(onUnhandled).not.toHaveBeenCalled();
});

it('rejects a request that a newer one has replaced', async () => {
  const {dispatch, getPlaces} = open(answerLatest);
  const replaced = dispatch(load('take long'));
  await dispatch(load('answer'));
  await expect(replaced).rejects.toMatchObject({type: String(loadFail)});
  expect(getPlaces()).toEqual(['Delft']);
});

it('rejects a request whose handler crashed, and answers the next one', async () => {
  const {dispatch} = open(answerLatest);
  await expect(dispatch(load('crash'))).rejects.toEqual(loadFail(new Error('crashed')));
  expect(await dispatch(load('answer'))).toEqual(loadSuccess('Delft'));
});

it('answers requests side by side, each for itself', async () => {
  const {dispatch} = open(function* () {
    yield* takeEveryRequest(load, answerLoad);
    yield* takeEveryRequest(find, answerFind, ({id, reject}, error) => reject(id, error));
  });
  const long = dispatch(load('take a moment'));
  const found = dispatch(find(7));
  await expect(dispatch(load('crash'))).rejects.toEqual(loadFail(new Error('crashed')));
  expect(await dispatch(load('answer'))).toEqual(loadSuccess('Delft'));
  await expect(found).rejects.toEqual(findFail(7, new Error('lost')));
  expect(await long).toEqual(loadSuccess('Delft'));
});

it('throws to the dispatcher what a reducer throws', () => {
  const {dispatch, getPlaces} = open(function* () {
    yield* takeEvery('never', answerLoad);
  });
  expect(() => dispatch(loadSuccess('unknown'))).toThrow('no such place');
  expect(getPlaces()).toEqual([]);
});
