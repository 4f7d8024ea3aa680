import {delay} from 'typed-redux-saga';
import {reducer as auth} from '@/core/auth';
import {reducer as configs, updateConfigsSuccess} from '@/core/configs/configsSlice';
import {errorOf, type Action} from '@/core/store/actions';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {createRecords} from './createRecords';
import {loadInBatches} from './loadInBatches';

type Town = {id?: number; text?: string};
const towns = createRecords<Town>('towns', {clearedBy: []});

/** A fake service, with the delay of each response in ms, and the ids for which it fails. */
const open = (delays: Record<number, number> = {}, failing: number[] = []) => {
  const calls: string[] = [];
  const batches: Action[] = [];
  const {store} = createStore({
    reducer: createRootReducer({auth, configs, towns: towns.reducer}),
    workflow: function* () {
      yield* loadInBatches(towns, function* (id, {locale}) {
        calls.push(`${locale}/${id}`);
        yield* delay(delays[id] ?? 0);
        if (failing.includes(id)) throw new Error(`no town ${id}`);
        return {id, text: `${locale}/${id}`};
      });
    },
    middlewares: [
      () => (next) => (action) => {
        const isBatch = (action as Action).type === String(towns.fetchMultipleByIdsSuccess);
        if (isBatch) batches.push(action as Action);
        return next(action);
      },
    ],
  });
  const textOf = (id: number) => towns.getById(store.getState(), {id})?.text;
  return {dispatch: store.dispatch, calls, batches, textOf, failing};
};
const advanceTimers = () => jest.advanceTimersByTimeAsync(1000);

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it.each([
  ['in one action if they arrive at nearly the same time', {1: 100, 2: 110}, [], [[1, 2]]],
  ['in two actions if one arrives later', {1: 100, 2: 120}, [], [[1], [2]]],
  ['without those that failed', {1: 100, 2: 110}, [1], [[2]]],
  ['none if all requests failed', {1: 100, 2: 110}, [1, 2], [[]]],
])('stores records: %s', async (_, milliseconds, failing, expected) => {
  const {dispatch, batches} = open(milliseconds, failing);
  void dispatch(towns.fetchById(1));
  void dispatch(towns.fetchById(2));
  await advanceTimers();
  expect(batches).toMatchObject(expected.map((ids) => ({ids})));
});

it('shares one request for the same record, and sends none for a stored record', async () => {
  const {dispatch, calls, batches} = open();
  const results = Promise.all([
    dispatch(towns.fetchById(1)),
    dispatch(towns.fetchMultipleByIds([2, 1, 2])),
  ]);
  await advanceTimers();
  const [single, several] = await results;
  expect(single.record.id).toBe(1);
  expect(several.records.map(({id}) => id)).toEqual([2, 1, 2]);
  expect(calls).toEqual(['en/1', 'en/2']);

  const cached = await dispatch(towns.fetchMultipleByIds([1, 2]));
  expect(cached.records).toHaveLength(2);
  expect([calls.length, batches.length]).toEqual([2, 1]);
});

it('rejects all requests for a record that fails, and fetches it again for the next one', async () => {
  const {dispatch, failing, textOf} = open({3: 500}, [1]);
  const failures = [towns.fetchById(1), towns.fetchMultipleByIds([1, 3])].map((request) =>
    dispatch(request).then(() => 'found', errorOf),
  );
  const slow = dispatch(towns.fetchById(3));
  await advanceTimers();
  expect(await Promise.all(failures)).toEqual([new Error('no town 1'), new Error('no town 1')]);
  expect((await slow).record.id).toBe(3);

  failing.pop();
  void dispatch(towns.fetchById(1));
  await advanceTimers();
  expect(textOf(1)).toBe('en/1');
});

it('stores a record under the language of its request', async () => {
  const {dispatch, textOf} = open({1: 500});
  const setLocale = (locale: 'nl' | 'de') => dispatch(updateConfigsSuccess({locale}));
  setLocale('nl');
  void dispatch(towns.fetchById(1));
  setLocale('de');
  await advanceTimers();
  expect(textOf(1)).toBeUndefined();
  void dispatch(towns.fetchById(1));
  await advanceTimers();
  expect(textOf(1)).toBe('de/1');
  setLocale('nl');
  expect(textOf(1)).toBe('nl/1');
});
