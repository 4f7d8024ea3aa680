import type {Task} from 'redux-saga';
import {
  all,
  call,
  delay,
  join,
  put,
  select,
  spawn,
  takeEvery,
  type SagaGenerator,
} from 'typed-redux-saga';
import type {Locale} from '@/core/configs/configsSlice';
import {getRequestContext, type RequestContext} from '@/core/requestContext';
import type {ActionOf} from '@/core/store/actions';
import {STUCK_AFTER_MS} from '@/platform/requestCache/types';
import type {WithId, Records} from './createRecords';

/** Records that arrive this soon after the first one are stored in the same action. */
const WINDOW_MS = 15;

type Fetch<Item> = (id: number, requestContext: RequestContext) => SagaGenerator<Item>;

/**
 * Lets many components request records at the same time. Stored records aren't fetched again,
 * requests for the same record share one fetch, and records that arrive together are stored in one
 * action.
 */
export function* loadInBatches<Item extends WithId>(records: Records<Item>, fetch: Fetch<Item>) {
  const fetchOrSelect = createFetchOrSelect(records, fetch);

  yield* takeEvery(
    String(records.fetchById),
    function* onFetchById({id, resolve, reject}: ActionOf<Records<Item>['fetchById']>) {
      const requestContext = yield* select(getRequestContext);
      try {
        resolve(id, yield* fetchOrSelect(id, requestContext), requestContext.locale);
      } catch (error) {
        yield* put(reject(id, error));
      }
    },
  );
  yield* takeEvery(
    String(records.fetchMultipleByIds),
    function* onFetchMultipleByIds({
      ids,
      resolve,
      reject,
    }: ActionOf<Records<Item>['fetchMultipleByIds']>) {
      const requestContext = yield* select(getRequestContext);
      try {
        const found = yield* all(ids.map((id) => call(fetchOrSelect, id, requestContext)));
        resolve(ids, found, requestContext.locale);
      } catch (error) {
        yield* put(reject(ids, error));
      }
    },
  );
}

/** Returns the record from the store. If it isn't there, fetches it first. */
function createFetchOrSelect<Item extends WithId>(records: Records<Item>, fetch: Fetch<Item>) {
  const running = new Map<string, {task: Task; startedAt: number}>();
  const batches = new Map<Locale, Batch<Item>>();

  return function* fetchOrSelect(id: number, requestContext: RequestContext) {
    const stored = yield* select(records.getById, {id});
    if (stored) return stored;
    const key = toFetchKey(id, requestContext);
    let latest = running.get(key);
    const isStuck = !!latest && Date.now() - latest.startedAt > STUCK_AFTER_MS;
    if (!latest || isStuck) {
      // Spawned, so that it continues if the request that started it is cancelled.
      latest = {task: yield* spawn(fetchOne, id, requestContext), startedAt: Date.now()};
      running.set(key, latest);
    }
    const {record, error} = (yield* join(latest.task)) as Result<Item>;
    if (!record) throw error;
    return record;
  };

  function* fetchOne(id: number, requestContext: RequestContext) {
    const result: Result<Item> = {id};
    try {
      result.record = yield* fetch(id, requestContext);
    } catch (error) {
      result.error = error;
    }
    try {
      const batch =
        batches.get(requestContext.locale) ?? (yield* startBatch(requestContext.locale));
      batch.results.push(result);
      yield* join(batch.storing);
    } finally {
      running.delete(toFetchKey(id, requestContext));
    }
    return result;
  }

  function* startBatch(locale: Locale) {
    const results: Result<Item>[] = [];
    const storing = yield* spawn(function* () {
      yield* delay(WINDOW_MS);
      batches.delete(locale);
      const found = results.filter(({record}) => record);
      const ids = found.map(({id}) => id);
      const items = found.map(({record}) => record as Item);
      yield* put(records.fetchMultipleByIdsSuccess(ids, items, locale));
    });
    const batch = {results, storing};
    batches.set(locale, batch);
    return batch;
  }
}

const toFetchKey = (id: number, {userId, locale}: RequestContext) => [userId, locale, id].join('/');

type Result<Item> = {id: number; record?: Item; error?: unknown};
type Batch<Item> = {results: Result<Item>[]; storing: Task};
