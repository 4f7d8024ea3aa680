import {randomUUID} from 'node:crypto';
import type {State} from '../state';
import type {Company, Photo, Site} from '../world/model';
import {world} from '../world/world';
import {authorOf} from './profiles';

/** A picture that a user added to a site or a company. */
interface AddedPhoto extends Pick<Photo, 'id' | 'path' | 'addedAt'>, Partial<PhotoKind> {
  userId: string;
  /** "pois/1234" or "companies/12" */
  of: string;
}
type PhotoKind = Pick<Photo, 'displayType' | 'type' | 'videoType'>;
export type PhotoTarget = {kind: 'pois'; subject: Site} | {kind: 'companies'; subject: Company};

const addedPhotosIn = (state: State) => state.collection<AddedPhoto>('photos');
const keyOf = ({kind, subject}: PhotoTarget) => `${kind}/${subject.id}`;

/** The cover first, then the other invented photos, then those that users have added. */
export const photosOf = (state: State, target: PhotoTarget): readonly Photo[] => {
  const added = [...addedPhotosIn(state).values()].filter((photo) => photo.of === keyOf(target));
  return [...inventedPhotos(target), ...added.map((photo) => toPhoto(state, photo))];
};

export const addPhoto = (
  state: State,
  userId: string,
  target: PhotoTarget,
  path: string,
  kind: Partial<PhotoKind> = {},
) => {
  const id = randomUUID();
  const photo = {id, userId, path, of: keyOf(target), addedAt: new Date().toISOString(), ...kind};
  addedPhotosIn(state).set(id, photo);
  return toPhoto(state, photo);
};

const inventedPhotos = ({kind, subject}: PhotoTarget): readonly Photo[] => {
  if (kind === 'pois') return world.photosOf(subject);
  const {id, photo: path} = subject;
  if (!path) return [];
  const addedAt = '2020-01-01T00:00:00Z';
  return [{id: `company-${id}`, path, addedAt, type: 'photo', displayType: 'cover_photo'}];
};

const toPhoto = (state: State, {userId, of: _of, ...photo}: AddedPhoto): Photo => ({
  displayType: 'user_generated',
  type: 'photo',
  ...photo,
  by: authorOf(state, userId),
});
