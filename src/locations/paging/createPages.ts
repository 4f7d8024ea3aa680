import {createSelector} from 'reselect';
import type {Action, RequestAction} from '@/core/store/actions';
import type {RootState} from '@/core/store/draftReducer';
import {useSelector} from '@/core/store/hooks';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';
import {
  getSortKey,
  getStartIndex,
  withPagingDefaults,
  type Collection,
  type Entity,
  type Entries,
  type Paging,
  type PagingOptions,
} from './pages';

type Items<Item> = Readonly<Record<string, Item>>;
type Props = Partial<Collection> & Pick<Collection, 'entity'>;
type PageProps = Props & Paging;

export type Pages<Item> = ReturnType<typeof createPages<Item>>;

/** Reads and loads photos or reviews by page. `getItems` and `getEntries` select them. */
export function createPages<Item>(
  getItems: (state: RootState) => Items<Item> | undefined,
  getEntries: (state: RootState) => Partial<Entries>,
  request: (entity: Entity, id: number, paging: Paging) => Action & RequestAction<unknown>,
) {
  const getEntry = (state: RootState, {entity, id = 0}: Props) => getEntries(state)[entity]?.[id];
  const getKeys = (state: RootState, props: PageProps) =>
    getEntry(state, props)?.ids[getSortKey(props)];
  const getCount = (state: RootState, props: Props) => {
    const {maxAllowed = 0, totalItems = 0} = getEntry(state, props) ?? {};
    return Math.min(maxAllowed, totalItems);
  };

  /** Undefined until all items of the page are loaded. */
  const getPage = createSelector(
    [getItems, getKeys, getCount, getStart, getEnd],
    (items = {}, keys, count, start, end) => {
      if (!keys) return undefined;
      const length = Math.min(Math.max(count, keys.length), end) - start;
      const page = Array.from({length: Math.max(length, 0)}, (_, i) =>
        getItem(items, keys[start + i]),
      );
      return page.every((item) => item !== undefined) ? page : undefined;
    },
  );
  /** All loaded items up to the end of this page. Pages that aren't loaded leave gaps. */
  const getListUpToPage = createSelector([getItems, getKeys, getEnd], (items = {}, keys, end) =>
    Array.from(keys?.slice(0, end) ?? [], (key) => getItem(items, key)),
  );

  /** Loads the page unless the store has it. */
  const usePage = (entity: Entity, id: number | undefined, options?: PagingOptions) => {
    const paging = withPagingDefaults(options);
    const props = {entity, id, ...paging};
    const dependencies = Object.values(props);
    const stored = useSelector((state) => getPage(state, props), dependencies);
    const listUpToPage = useSelector((state) => getListUpToPage(state, props), dependencies);
    const count = useSelector((state) => getCount(state, props), dependencies);
    const totalItems = useSelector((state) => getEntry(state, props)?.totalItems, dependencies);
    const [page, isLoading, error] = useRequestIfMissing(stored, {
      isMissing: !!id && !stored,
      request: () => request(entity, id as number, paging),
      dependencies,
    });
    const pageCount = Math.ceil(count / paging.itemsPerPage);
    return {page, listUpToPage, pageCount, totalItems, isLoading, error};
  };

  return {getCount, getPage, usePage};
}

const getStart = (_state: RootState, props: PageProps) => getStartIndex(props);
const getEnd = (_state: RootState, props: PageProps) => getStartIndex(props) + props.itemsPerPage;
const getItem = <Item>(items: Items<Item>, key?: string) =>
  key === undefined ? undefined : items[key];
