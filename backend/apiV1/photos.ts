import type * as operations from '@/api/apiV1/sdk.gen';
import type {Photo as PhotoRecord} from '@/api/apiV1/types.gen';
import type {Handlers, Question} from '../contract/handlers';
import {addPhoto, photosOf, type Shown} from '../people/photos';
import {demandAccount} from '../people/profiles';
import {keepPicture} from '../uploads';
import type {Photo} from '../world/model';
import {companyById, siteById} from './lookUp';
import {toPage} from './page';
import {toContributor, toPicture} from './review';

export const photos: Handlers<typeof operations> = {
  getApiV1PoisByIdPhotos: (question) => [200, pageOf(question, poi(question.path.id), {})],
  postApiV1PoisByIdPhotos: async (question) => [200, await add(question, poi(question.path.id))],

  getApiV1CompaniesByIdPhotos: (question) => [
    200,
    pageOf(question, company(question.path.id), question.query),
  ],
  postApiV1CompaniesByIdPhotos: async (question) => [
    200,
    await add(question, company(question.path.id)),
  ],
};

const poi = (id: number): Shown => ({kind: 'pois', subject: siteById(id)});
const company = (id: number): Shown => ({kind: 'companies', subject: companyById(id)});

/** Without the host's own photos: the app gets them from API v2 and shows them first. */
const pageOf = (
  {state, origin}: Pick<Question, 'state' | 'origin'>,
  shown: Shown,
  paging: Parameters<typeof toPage>[1],
) => {
  const byTravellers = photosOf(state, shown).filter(
    ({displayType}) => displayType === 'user_generated' || displayType === 'cover_photo',
  );
  return toPage(byTravellers, paging, (photo) => toRecord(photo, origin));
};

const add = async (
  {
    state,
    user,
    origin,
    body,
  }: Pick<Question, 'state' | 'user' | 'origin'> & {body: {content: string}},
  shown: Shown,
) => {
  demandAccount(user);
  const path = await keepPicture(state, user.id, body.content);
  const photo = addPhoto(state, user.id, shown, path);
  const poiId = shown.kind === 'pois' ? shown.subject.id : undefined;
  return {...toRecord(photo, origin), id: photo.id, poiId};
};

const toRecord = ({path, type, videoType, addedAt, by}: Photo, origin: string): PhotoRecord => ({
  ...toPicture(path, origin),
  type,
  videoType,
  createdDate: addedAt,
  user: by && toContributor(by, origin),
});
