import {put, select, type SagaGenerator} from 'typed-redux-saga';
import type {Locale} from '@/core/configs/configsSlice';
import {NetworkError} from '@/core/errors';
import {getRequestContext, throwIfUserChanged, type RequestContext} from '@/core/requestContext';
import type {Action} from '@/core/store/actions';
import type {Pages} from './createPages';
import type {Collection, Paging, PagingOptions, Totals} from './pages';

export type PageQuery = Collection & Paging;
/** What the service returned. Missing paging fields are taken from the request. */
export type FetchedPage<Item> = PagingOptions &
  Partial<Totals> &
  Pick<Totals, 'totalItems'> & {items: readonly Item[]};

type PageRequest<Item> = PageQuery & {
  resolve: (
    page: PageQuery & Omit<FetchedPage<Item>, 'items'>,
    items: readonly Item[],
    locale: Locale,
  ) => Action;
  reject: (query: PageQuery, error: unknown) => Action;
};

/** Loads a page from the store or, if it isn't there, from the service. */
export function* loadPage<Item>(
  {resolve, reject, ...query}: PageRequest<Item>,
  pages: Pages<Item>,
  fetchPage: (query: PageQuery, requestContext: RequestContext) => SagaGenerator<FetchedPage<Item>>,
  technicalDescription: string,
) {
  try {
    const requestContext = yield* select(getRequestContext);
    const stored = yield* select(pages.getPage, query);
    if (stored?.length) {
      const totalItems = yield* select(pages.getCount, query);
      // Not dispatched: storing the same page again would re-render everything that shows it.
      resolve({...query, totalItems}, stored, requestContext.locale);
      return;
    }
    const {items, ...page} = yield* fetchPage(query, requestContext);
    yield* throwIfUserChanged(requestContext);
    yield* put(resolve({...query, ...page}, items, requestContext.locale));
  } catch (error) {
    yield* put(reject(query, new NetworkError({error, technicalDescription})));
  }
}
