import {put, select, type SagaGenerator} from 'typed-redux-saga';
import type {Locale} from '@/core/configs/configsSlice';
import {NetworkError} from '@/core/errors';
import {getRequestContext, throwIfUserChanged, type RequestContext} from '@/core/requestContext';
import type {Action} from '@/core/store/actions';
import type {Pages} from './createPages';
import type {Collection, Paging, PagingOptions, Totals} from './pages';

export type Question = Collection & Paging;
/** What the service returned. Missing paging fields are taken from the request. */
export type FetchedPage<Item> = PagingOptions &
  Partial<Totals> &
  Pick<Totals, 'totalItems'> & {items: readonly Item[]};

type PageRequest<Item> = Question & {
  resolve: (
    page: Question & Omit<FetchedPage<Item>, 'items'>,
    items: readonly Item[],
    locale: Locale,
  ) => Action;
  reject: (question: Question, error: unknown) => Action;
};

/** Loads a page from the store or, if it isn't there, from the service. */
export function* loadPage<Item>(
  {resolve, reject, ...question}: PageRequest<Item>,
  pages: Pages<Item>,
  fetchPage: (
    question: Question,
    requestContext: RequestContext,
  ) => SagaGenerator<FetchedPage<Item>>,
  technicalDescription: string,
) {
  try {
    const requestContext = yield* select(getRequestContext);
    const stored = yield* select(pages.getPage, question);
    if (stored?.length) {
      const totalItems = yield* select(pages.getCount, question);
      // Not dispatched: storing the same page again would re-render everything that shows it.
      resolve({...question, totalItems}, stored, requestContext.locale);
      return;
    }
    const {items, ...page} = yield* fetchPage(question, requestContext);
    yield* throwIfUserChanged(requestContext);
    yield* put(resolve({...question, ...page}, items, requestContext.locale));
  } catch (error) {
    yield* put(reject(question, new NetworkError({error, technicalDescription})));
  }
}
