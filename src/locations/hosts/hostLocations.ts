// No screen uses this file yet, because hosts can't manage their sites in the app. The app doesn't
// start `hostLocationsWorkflow` either.

import type {
  LocationResponse,
  MediaResponse,
  TranslateResponse,
  UpdateLocationRequest,
} from '@/api/apiV2/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import {createResolvableActionsDomain, type ActionOf} from '@/core/store/actions';
import type {RootState} from '@/core/store/draftReducer';
import {useSelector} from '@/core/store/hooks';
import {
  createLocalizedDraftReducer,
  getLocalizedStateSelector,
} from '@/core/store/localizedReducer';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';
import {clearSites} from '../records/clearSites';
import {poisV2} from '../records/poisV2';

const createRequest = createResolvableActionsDomain('pois-v2');

/** @unused so far. `id` is the site's id in API v2, `poiId` its key in `poisV2`. */
export const [updatePoiById] = createRequest('updatePoiById', {
  init: (id: string, poiId: number, data: UpdateLocationRequest) => ({id, poiId, data}),
  resolve: (id: string, poiId: number, data: LocationResponse) => ({id, poiId, data}),
  reject: (id: string, poiId: number, error: unknown) => ({id, poiId, error}),
});
export const [fetchMyLocations, fetchMyLocationsSuccess] = createRequest('fetchMyLocations', {
  init: (userId: string) => ({userId}),
  resolve: (userId: string, locations: LocationResponse[], locale: Locale) => ({
    userId,
    locations,
    locale,
  }),
  reject: (userId: string, error: unknown) => ({userId, error}),
});
/** @unused */
export const [fetchTranslations] = createRequest('fetchTranslations', {
  init: (source: string, languageCode: string, targetLanguages: readonly string[]) => ({
    source,
    languageCode,
    targetLanguages,
  }),
  resolve: (translations: TranslateResponse) => ({translations}),
  reject: (error: unknown) => ({error}),
});
/** @unused so far. Rejects with a `LocalizedError`. */
export const [addEmbeddedMediaToLocation] = createRequest('addEmbeddedMediaToLocation', {
  init: (id: string, mediaDisplayType: string, url: string, mediaType: string) => ({
    id,
    mediaDisplayType,
    url,
    mediaType,
  }),
  resolve: (media: MediaResponse) => ({media}),
  reject: (error: unknown) => ({error}),
});

type LocationsByUser = Record<string, LocationResponse[]>;

export const reducer = createLocalizedDraftReducer<LocationsByUser>(
  'mylocations',
  {
    [String(fetchMyLocationsSuccess)]: (
      draft,
      {userId, locations}: ActionOf<typeof fetchMyLocationsSuccess>,
    ) => {
      draft[userId] = locations;
    },
    [String(poisV2.reset)]: () => ({}),
  },
  {},
  {clearedBy: [clearSites]},
);

const getState = getLocalizedStateSelector(reducer) as (state: RootState) => LocationsByUser;
/** Despite the name: all sites of the user with this id. */
const getLocationById = (state: RootState, {id = ''}: {id?: string}) =>
  getState(state)[id] as LocationResponse[] | undefined;

/** @unused so far. [sites, isLoading, error] */
export function useMyLocations(userId: string | undefined) {
  const locations = useSelector((state) => getLocationById(state, {id: userId}), [userId]);
  return useRequestIfMissing(locations, {
    isMissing: !!userId && !locations,
    request: () => fetchMyLocations(userId as string),
    dependencies: [userId],
  });
}
