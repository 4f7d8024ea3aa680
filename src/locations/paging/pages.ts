import type {Draft} from 'immer';
import type {Locale} from '@/core/configs/configsSlice';
import {SORT_ORDER} from '@/core/constants';

export type Entity = 'pois' | 'companies';

export type Paging = {
  /** Counts from 1. */
  pageIndex: number;
  itemsPerPage: number;
  sortBy: string;
  sortOrder: (typeof SORT_ORDER)[keyof typeof SORT_ORDER];
};
export type PagingOptions = Partial<Paging>;

/** The size of the whole collection, which the service returns with each page. */
export type Totals = {
  totalItems: number;
  /** How many of them may be shown. */
  maxAllowed: number;
};

/** The photos or reviews of one location or company, as far as they were loaded. */
type PaginatedEntry = Totals & {
  /** The items' keys by position, for each sort order. Items that aren't loaded leave gaps. */
  ids: Record<string, (string | undefined)[]>;
};
export type Entries = Record<Entity, Record<number, PaginatedEntry>>;

const DEFAULT_PAGE_INDEX = 1;
const DEFAULT_ITEMS_PER_PAGE = 5;
const DEFAULT_SORT_ORDER = SORT_ORDER.DESC;
const DEFAULT_SORT_BY = 'date';

export const withPagingDefaults = ({
  pageIndex = DEFAULT_PAGE_INDEX,
  itemsPerPage = DEFAULT_ITEMS_PER_PAGE,
  sortBy = DEFAULT_SORT_BY,
  sortOrder = DEFAULT_SORT_ORDER,
}: PagingOptions = {}): Paging => ({pageIndex, itemsPerPage, sortBy, sortOrder});

export const getSortKey = ({sortBy, sortOrder}: Pick<Paging, 'sortBy' | 'sortOrder'>) =>
  `${sortBy}-${sortOrder}`;

export const getStartIndex = ({
  pageIndex,
  itemsPerPage,
}: Pick<Paging, 'pageIndex' | 'itemsPerPage'>) => (pageIndex - 1) * itemsPerPage;

export type Collection = {entity: Entity; id: number};
type Page = Collection & PagingOptions & Pick<Totals, 'totalItems'> & Partial<Totals>;

/** Payloads of the success and fail actions for pages. `locale` is the language of the items. */
export const createPagePayloads = <Item>(defaultMaxAllowed: number) => ({
  resolve: (page: Page, items: readonly Item[], locale: Locale) => ({
    entity: page.entity,
    id: page.id,
    ...withPagingDefaults(page),
    totalItems: page.totalItems,
    maxAllowed: page.maxAllowed ?? defaultMaxAllowed,
    items,
    locale,
  }),
  reject: ({entity, id, ...paging}: Collection & PagingOptions, error: unknown) => ({
    entity,
    id,
    ...withPagingDefaults(paging),
    error,
  }),
});

/** Puts the keys of a page at their positions. */
export const storePageKeys = (
  entries: Draft<Entries>,
  {entity, id, totalItems, maxAllowed, ...paging}: Collection & Paging & Totals,
  keys: readonly string[],
) => {
  const entry = (entries[entity][id] ??= {totalItems, maxAllowed, ids: {}});
  entry.totalItems = totalItems;
  entry.maxAllowed = maxAllowed;
  const list = (entry.ids[getSortKey(paging)] ??= []);
  keys.forEach((key, i) => {
    list[getStartIndex(paging) + i] = key;
  });
};

/** The list that was loaded first: what a user adds shows up there. */
export const getFirstList = (entries: Draft<Entries>, entity: Entity, id: number | undefined) =>
  id === undefined ? undefined : Object.values(entries[entity][id]?.ids ?? {}).at(0);
