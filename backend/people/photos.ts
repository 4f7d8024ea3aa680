import {randomUUID} from 'node:crypto';
import type {State} from '../state';
import type {Company, Photo, Site} from '../world/model';
import {world} from '../world/world';
import {authorOf} from './profiles';

/** A picture that a user added to a site or a company. */
interface AddedPhoto extends Pick<Photo, 'id' | 'path' | 'addedAt'>, Partial<Kind> {
  userId: string;
  /** "pois/1234" or "companies/12" */
  of: string;
}
type Kind = Pick<Photo, 'displayType' | 'type' | 'videoType'>;
export type Shown = {kind: 'pois'; subject: Site} | {kind: 'companies'; subject: Company};

const addedIn = (state: State) => state.collection<AddedPhoto>('photos');
const nameOf = ({kind, subject}: Shown) => `${kind}/${subject.id}`;

/** The cover first, then the other invented photos, then those that users have added. */
export const photosOf = (state: State, shown: Shown): readonly Photo[] => {
  const added = [...addedIn(state).values()].filter((photo) => photo.of === nameOf(shown));
  return [...bornPhotos(shown), ...added.map((photo) => toPhoto(state, photo))];
};

export const addPhoto = (
  state: State,
  userId: string,
  shown: Shown,
  path: string,
  kind: Partial<Kind> = {},
) => {
  const id = randomUUID();
  const photo = {id, userId, path, of: nameOf(shown), addedAt: new Date().toISOString(), ...kind};
  addedIn(state).set(id, photo);
  return toPhoto(state, photo);
};

const bornPhotos = ({kind, subject}: Shown): readonly Photo[] => {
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
