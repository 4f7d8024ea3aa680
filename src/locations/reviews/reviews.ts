import type {Draft} from 'immer';
import type {Review} from '@/api/apiV1/types.gen';
import {reset as resetApp} from '@/core/appActions';
import type {Locale} from '@/core/configs/configsSlice';
import {
  createActionDomain,
  createResolvableActionsDomain,
  type ActionOf,
} from '@/core/store/actions';
import type {RootState} from '@/core/store/draftReducer';
import {
  createLocalizedDraftReducer,
  getLocalizedStateSelector,
} from '@/core/store/localizedReducer';
import {createPages} from '../paging/createPages';
import {
  createPagePayloads,
  storePageKeys,
  getFirstList,
  withPagingDefaults,
  type Entity,
  type Entries,
  type PagingOptions,
} from '../paging/pages';
import {clearSites} from '../records/clearSites';

type ReviewsState = Entries & {
  /** The hosts' replies are among them. */
  reviews: Record<string, Review>;
};
type EntityOptions = PagingOptions & {entity: Entity};

const DEFAULT_MAX_ALLOWED = 3;

const createRequest = createResolvableActionsDomain('reviews');
export const [fetchById, fetchByIdSuccess] = createRequest('fetchById', {
  init: (id: string) => ({id}),
  resolve: (id: string, review: Review, locale: Locale) => ({id, review, locale}),
  reject: (id: string, error: unknown) => ({id, error}),
});
export const [fetchByEntityId, fetchByEntityIdSuccess] = createRequest('fetchByEntityId', {
  init: (id: number, {entity, ...options}: EntityOptions) => ({
    entity,
    id,
    ...withPagingDefaults(options),
  }),
  ...createPagePayloads<Review>(DEFAULT_MAX_ALLOWED),
});
// No screen sends the two requests to post a review yet: `useLocationReviews` posts reviews.

const postPayloads = {
  resolve: (id: string, entity: Entity, review: Review, locale: Locale) => ({
    id,
    entity,
    review,
    locale,
  }),
  reject: (id: number, error: unknown) => ({id, error}),
};
export const [postByPoiId, postByPoiIdSuccess] = createRequest('postByPoiId', {
  init: (id: number, rating: number, text: string) => ({
    id,
    entity: 'pois' as Entity,
    rating,
    text,
    useV2: undefined as boolean | undefined,
  }),
  ...postPayloads,
});
export const [postByEntityId, postByEntityIdSuccess] = createRequest('postByEntityId', {
  init: (id: number, entity: Entity, rating: number, text: string, useV2?: boolean) => ({
    id,
    entity,
    rating,
    text,
    useV2,
  }),
  ...postPayloads,
});
/** Removes all reviews of the current language. */
export const reset = createActionDomain('reviews')('reset', () => ({}));

const initialState: ReviewsState = {reviews: {}, pois: {}, companies: {}};

const storePostedReview = (
  draft: Draft<ReviewsState>,
  {id, entity, review}: ActionOf<typeof postByEntityIdSuccess>,
) => {
  draft.reviews[id] = review;
  const list = getFirstList(draft, entity, review.poiId);
  // The list keeps its length, so that it still ends with a complete page.
  list?.unshift(id);
  list?.pop();
};

export const reducer = createLocalizedDraftReducer<ReviewsState>(
  'reviews',
  {
    [String(fetchByIdSuccess)]: (draft, {id, review}: ActionOf<typeof fetchByIdSuccess>) => {
      draft.reviews[id] = review;
    },
    [String(fetchByEntityIdSuccess)]: (draft, page: ActionOf<typeof fetchByEntityIdSuccess>) => {
      const ids = page.items.map(({id}) => id);
      storePageKeys(draft, page, ids);
      for (const review of page.items) draft.reviews[review.id] = review;
    },
    [String(postByPoiIdSuccess)]: storePostedReview,
    [String(postByEntityIdSuccess)]: storePostedReview,
    [String(reset)]: () => initialState,
    [String(resetApp)]: () => initialState,
  },
  initialState,
  {clearedBy: [clearSites]},
);

/** Partial, because the state is empty before the first action in a language. */
const getState: (state: RootState) => Partial<ReviewsState> = getLocalizedStateSelector(reducer);

export const getReviewById = (state: RootState, {id = ''}: {id?: string}) =>
  getState(state).reviews?.[id];

export const reviewPages = createPages(
  (state) => getState(state).reviews,
  getState,
  (entity, id, paging) => fetchByEntityId(id, {entity, ...paging}),
);
