import type * as operations from '@/api/apiV1/sdk.gen';
import type {Photo as PhotoRecord} from '@/api/apiV1/types.gen';
import type {Handlers, ServiceRequest} from '../contract/handlers';
import {addPhoto, photosOf, type PhotoTarget} from '../people/photos';
import {requireAccount} from '../people/profiles';
import {savePicture} from '../uploads';
import type {Photo} from '../world/model';
import {companyById, siteById} from './lookUp';
import {toPage} from './page';
import {toContributor, toPicture} from './review';

export const photos: Handlers<typeof operations> = {
  getApiV1PoisByIdPhotos: (request) => [200, pageOf(request, poi(request.path.id), {})],
  postApiV1PoisByIdPhotos: async (request) => [
    200,
    await uploadPhoto(request, poi(request.path.id)),
  ],

  getApiV1CompaniesByIdPhotos: (request) => [
    200,
    pageOf(request, company(request.path.id), request.query),
  ],
  postApiV1CompaniesByIdPhotos: async (request) => [
    200,
    await uploadPhoto(request, company(request.path.id)),
  ],
};

const poi = (id: number): PhotoTarget => ({kind: 'pois', subject: siteById(id)});
const company = (id: number): PhotoTarget => ({kind: 'companies', subject: companyById(id)});

/** Without the host's own photos: the app gets them from API v2 and shows them first. */
const pageOf = (
  {state, origin}: Pick<ServiceRequest, 'state' | 'origin'>,
  target: PhotoTarget,
  paging: Parameters<typeof toPage>[1],
) => {
  const byTravellers = photosOf(state, target).filter(
    ({displayType}) => displayType === 'user_generated' || displayType === 'cover_photo',
  );
  return toPage(byTravellers, paging, (photo) => toRecord(photo, origin));
};

const uploadPhoto = async (
  {
    state,
    user,
    origin,
    body,
  }: Pick<ServiceRequest, 'state' | 'user' | 'origin'> & {body: {content: string}},
  target: PhotoTarget,
) => {
  requireAccount(user);
  const path = await savePicture(state, user.id, body.content);
  const photo = addPhoto(state, user.id, target, path);
  const poiId = target.kind === 'pois' ? target.subject.id : undefined;
  return {...toRecord(photo, origin), id: photo.id, poiId};
};

const toRecord = ({path, type, videoType, addedAt, by}: Photo, origin: string): PhotoRecord => ({
  ...toPicture(path, origin),
  type,
  videoType,
  createdDate: addedAt,
  user: by && toContributor(by, origin),
});
