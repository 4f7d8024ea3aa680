// No screen uses this file yet. Screens show the photos in the site's record of API v2, and upload
// photos with `usePostPhoto`.

import type {Draft} from 'immer';
import {reset as resetApp} from '@/core/appActions';
import {
  createActionDomain,
  createResolvableActionsDomain,
  type ActionOf,
} from '@/core/store/actions';
import {createDraftReducer, getSlice} from '@/core/store/draftReducer';
import type {Photo} from './media';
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

type PhotosState = Entries & {
  /** Each photo is stored once, even if it is in several lists. */
  photos: Record<string, Photo>;
};

const DEFAULT_MAX_ALLOWED = 5;

const createRequest = createResolvableActionsDomain('photos');
const createPageRequest = (name: string, entity: Entity) =>
  createRequest(name, {
    init: (id: number, options?: PagingOptions) => ({entity, id, ...withPagingDefaults(options)}),
    ...createPagePayloads<Photo>(DEFAULT_MAX_ALLOWED),
  });

export const [fetchByPoiId, fetchByPoiIdSuccess] = createPageRequest('fetchByPoiId', 'pois');
export const [fetchByCompanyId, fetchByCompanyIdSuccess] = createPageRequest(
  'fetchByCompanyId',
  'companies',
);
/** `photoPath` is the photo itself, in base64. It appears in lists when they are loaded again. */
export const [postByPoiId] = createRequest('postByPoiId', {
  init: (poiId: number, photoPath: string) => ({poiId, photoPath}),
  resolve: (poiId: number, items: Photo) => ({poiId, items}),
  reject: (poiId: number, error: unknown) => ({poiId, error}),
});
/** Like `postByPoiId`, but also adds the photo to the first list of the location. */
export const [postByEntityId, postByEntityIdSuccess] = createRequest('postByEntityId', {
  init: (id: number, entity: Entity, photoPath: string) => ({id, entity, photoPath}),
  resolve: (id: string, entity: Entity, data: Photo) => ({id, entity, data}),
  reject: (id: number, error: unknown) => ({id, error}),
});
export const reset = createActionDomain('photos')('reset', () => ({}));

const initialState: PhotosState = {photos: {}, pois: {}, companies: {}};

/** Loaded photos are stored by file name, photos that were just posted by id. */
const toPhotoKey = ({url}: Photo) => url.slice(url.lastIndexOf('/') + 1);

const storePage = (draft: Draft<PhotosState>, page: ActionOf<typeof fetchByPoiIdSuccess>) => {
  storePageKeys(draft, page, page.items.map(toPhotoKey));
  for (const photo of page.items) draft.photos[toPhotoKey(photo)] = photo;
};

export const reducer = createDraftReducer<PhotosState>(
  'photos',
  {
    [String(fetchByPoiIdSuccess)]: storePage,
    [String(fetchByCompanyIdSuccess)]: storePage,
    [String(postByEntityIdSuccess)]: (
      draft,
      {id, entity, data}: ActionOf<typeof postByEntityIdSuccess>,
    ) => {
      draft.photos[id] = data;
      // The cover stays in front.
      getFirstList(draft, entity, data.poiId)?.splice(1, 0, id);
    },
    [String(reset)]: () => initialState,
    [String(resetApp)]: () => initialState,
    [String(clearSites)]: () => initialState,
  },
  initialState,
);

const getState = getSlice(reducer);

export const photoPages = createPages(
  (state) => getState(state).photos,
  getState,
  (entity, id, paging) =>
    entity === 'pois' ? fetchByPoiId(id, paging) : fetchByCompanyId(id, paging),
);

/** @unused so far. One page: [photos, number of pages, isLoading, error, number of photos]. */
export function usePhotosByPoiId(poiId: number | undefined, options?: PagingOptions) {
  const {page, pageCount, isLoading, error, totalItems} = photoPages.usePage(
    'pois',
    poiId,
    options,
  );
  return [page, pageCount, isLoading, error, totalItems] as const;
}

/** @unused so far. For endless lists: all that was loaded up to the page. */
export function usePagedPhotos(poiId: number | undefined, options?: PagingOptions) {
  const {listUpToPage, pageCount, isLoading, error, totalItems} = photoPages.usePage(
    'pois',
    poiId,
    options,
  );
  return [listUpToPage, pageCount, isLoading, error, totalItems] as const;
}
