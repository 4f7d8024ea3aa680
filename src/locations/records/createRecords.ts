import type {Locale} from '@/core/configs/configsSlice';
import {
  createActionDomain,
  createResolvableActionsDomain,
  type ActionOf,
} from '@/core/store/actions';
import type {RootState} from '@/core/store/draftReducer';
import {useSelector} from '@/core/store/hooks';
import {
  createLocalizedDraftReducer,
  getLocalizedStateSelector,
  type LocalizedReducerOptions,
} from '@/core/store/localizedReducer';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';

export type WithId = {id?: number | string};

/**
 * Stores records by language and id. Returns their reducer, actions, selectors and hooks. If the
 * records are about sites, `clearedBy` must contain `clearSites`.
 */
export function createRecords<Item extends WithId>(
  name: string,
  options: Required<LocalizedReducerOptions>,
) {
  const actions = createRecordActions<Item>(name);
  const reducer = createRecordReducer(name, actions, options);
  const getAll = getLocalizedStateSelector(reducer) as (state: RootState) => ById<Item>;

  const getById = (state: RootState, {id = 0}: {id?: number}): Item | undefined =>
    getAll(state)[id];
  /** An empty list unless all records are stored. */
  const getByIds = (state: RootState, {ids}: {ids: readonly number[]}): readonly Item[] => {
    const records = getAll(state);
    return ids.every((id) => records[id]) ? ids.map((id) => records[id]) : NO_RECORDS;
  };

  const useById = (id: number | undefined) => {
    const record = useSelector((state) => getById(state, {id}), [id]);
    return useRequestIfMissing(record, {
      isMissing: !!id && !record,
      isStored: (state) => !!getById(state, {id}),
      request: () => actions.fetchById(id as number),
      dependencies: [id],
    });
  };
  /** An empty list until the last one is there. */
  const useByIds = (ids: readonly number[]) => {
    const joinedIds = ids.join();
    const records = useSelector((state) => getByIds(state, {ids}), [joinedIds]);
    return useRequestIfMissing(records, {
      isMissing: ids.length > 0 && !records.length,
      request: () => actions.fetchMultipleByIds(ids),
      dependencies: [joinedIds],
    });
  };

  return {...actions, reducer, getById, getByIds, useById, useByIds};
}

export type Records<Item extends WithId> = ReturnType<typeof createRecords<Item>>;
type ById<Item> = Readonly<Record<number, Item>>;
const NO_RECORDS: readonly never[] = [];

/** Success actions contain the request's language, because the app's can change meanwhile. */
function createRecordActions<Item>(name: string) {
  const createRequest = createResolvableActionsDomain(name);
  const [fetchById] = createRequest('fetchById', {
    init: (id: number) => ({id}),
    resolve: (id: number, record: Item, locale: Locale) => ({id, record, locale}),
    reject: (id: number, error: unknown) => ({id, error}),
  });
  const [fetchMultipleByIds, fetchMultipleByIdsSuccess] = createRequest('fetchMultipleByIds', {
    init: (ids: readonly number[]) => ({ids}),
    resolve: (ids: readonly number[], records: readonly Item[], locale: Locale) => ({
      ids,
      records,
      locale,
    }),
    reject: (ids: readonly number[], error: unknown) => ({ids, error}),
  });
  return {
    fetchById,
    fetchMultipleByIds,
    fetchMultipleByIdsSuccess,
    /** Removes all records of the current language. */
    reset: createActionDomain(name)('reset', () => ({})),
  };
}

type RecordActions<Item> = ReturnType<typeof createRecordActions<Item>>;

const createRecordReducer = <Item extends WithId>(
  name: string,
  actions: RecordActions<Item>,
  options: LocalizedReducerOptions,
) =>
  createLocalizedDraftReducer<Record<number, WithId>>(
    name,
    {
      [String(actions.fetchMultipleByIdsSuccess)]: (
        draft,
        {ids, records}: ActionOf<RecordActions<Item>['fetchMultipleByIdsSuccess']>,
      ) => {
        // A record that wasn't found is an empty object.
        records.forEach((record, n) => {
          if (record.id) draft[ids[n]] = record;
        });
      },
      [String(actions.reset)]: () => ({}),
    },
    {},
    options,
  );
