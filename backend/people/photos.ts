import {randomUUID} from 'node:crypto';
import type {State} from '../state';
import type {Company, Photo, Site} from '../world/model';
import {world} from '../world/world';
import {authorOf} from './profiles';

/** A picture that a user added to a site or a company. */
interface AddedPhoto extends Pick<Photo, 'id' | 'path' | 'addedAt'> {
  userId: string;
  /** "pois/1234" or "companies/12" */
  of: string;
}
export type Shown = {kind: 'pois'; subject: Site} | {kind: 'companies'; subject: Company};

const addedIn = (state: State) => state.collection<AddedPhoto>('photos');
const nameOf = ({kind, subject}: Shown) => `${kind}/${subject.id}`;

/** The cover first, then what is in the world, then what users added. */
export const photosOf = (state: State, shown: Shown): readonly Photo[] => {
  const added = [...addedIn(state).values()].filter((photo) => photo.of === nameOf(shown));
  return [...bornPhotos(shown), ...added.map((photo) => toPhoto(state, photo))];
};

export const addPhoto = (state: State, userId: string, shown: Shown, path: string) => {
  const id = randomUUID();
  const photo = {id, userId, path, of: nameOf(shown), addedAt: new Date().toISOString()};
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

const toPhoto = (state: State, {userId, id, path, addedAt}: AddedPhoto): Photo => ({
  id,
  path,
  addedAt,
  displayType: 'user_generated',
  type: 'photo',
  by: authorOf(state, userId),
});
