import {randomUUID} from 'node:crypto';
import type * as operations from '@/api/apiV2/sdk.gen';
import type {Handlers, Question} from '../../contract/handlers';
import {refuse} from '../../contract/refusal';
import type {Journey, Photo} from '../../journeys/model';
import {changeJourney, journeysIn} from '../../journeys/store';
import type {State} from '../../state';
import {awaitPicture, dropPicture, hasPicture} from '../../uploads';
import {ownJourney} from './lookUp';

/** A photo whose upload the app has requested, but not yet reported as finished or failed. */
interface Upload extends Photo {
  userId: string;
  /** The id of the journey (for its cover), or of one of its stops or activities. */
  of: string;
}

const uploadsIn = (state: State) => state.collection<Upload>('journeyUploads');

export const journeyMedia: Handlers<typeof operations> = {
  postV1JourneysByIdMediaRequestUpload: (question) => {
    const {state, user, path, body, origin} = question;
    const {entityId} = body;
    demandRoom(ownJourney(question, path.id), entityId);
    const id = randomUUID();
    const picture = awaitPicture(state, user.id, id);
    uploadsIn(state).set(id, {id, userId: user.id, of: entityId, path: picture});
    return [200, {uploadUrl: origin + picture, mediaId: id, photoUrl: origin + picture}];
  },

  /** Idempotent: the app repeats the call if it missed the first response. */
  postV1JourneysByIdMediaByMediaIdUploadSuccess: (question) => {
    const {state, path} = question;
    const journey = ownJourney(question, path.id);
    const {mediaId} = path;
    if (hasPhoto(journey, mediaId)) return [204];
    const {of, path: picture} = uploadsIn(state).get(mediaId) ?? noPhoto();
    if (!hasPicture(state, mediaId)) refuse(409, 409, 'The photo has not arrived');
    demandRoom(journey, of);
    const photo = {id: mediaId, path: picture};
    changeJourney(
      state,
      journey,
      eachPhotos(journey, (photos, id) => (id === of ? [...photos, photo] : photos)),
    );
    uploadsIn(state).delete(mediaId);
    return [204];
  },

  postV1JourneysByIdMediaByMediaIdUploadFailed: (question) => {
    remove(question, question.path);
    return [204];
  },

  deleteV1JourneysByIdMediaByMediaId: (question) => {
    const {path} = question;
    if (!hasPhoto(ownJourney(question, path.id), path.mediaId)) noPhoto();
    remove(question, path);
    return [204];
  },
};

const remove = (
  question: Pick<Question, 'state' | 'user'>,
  {id, mediaId}: {id: string; mediaId: string},
) => {
  const {state} = question;
  const journey = ownJourney(question, id);
  const without = (photos: readonly Photo[]) => photos.filter((photo) => photo.id !== mediaId);
  if (hasPhoto(journey, mediaId)) changeJourney(state, journey, eachPhotos(journey, without));
  uploadsIn(state).delete(mediaId);
  // Copies of a journey use the same file, so it is only deleted when no journey needs it.
  if (!journeysIn(state).some((each) => hasPhoto(each, mediaId))) dropPicture(state, mediaId);
};

const noPhoto = () => refuse(404, 404, 'The journey has no such photo');

const photosOf = (journey: Journey) => {
  const all = new Map<string, readonly Photo[]>([
    [journey.id, journey.cover ? [journey.cover] : []],
  ]);
  for (const stop of journey.stops) {
    for (const {id, photos} of [stop, ...stop.activities]) all.set(id, photos);
  }
  return all;
};

const hasPhoto = (journey: Journey, id: string) =>
  [...photosOf(journey).values()].flat().some((photo) => photo.id === id);

/** Refuses another photo if a stop or activity is full. A new cover replaces the old one. */
const demandRoom = (journey: Journey, of: string) => {
  const photos = photosOf(journey).get(of) ?? refuse(404, 404, 'The journey has nothing like that');
  if (of !== journey.id && photos.length >= MOST) refuse(409, 409, `${MOST} photos are the most`);
};
const MOST = 5;

const eachPhotos = (
  {id, cover, stops}: Journey,
  change: (photos: readonly Photo[], of: string) => readonly Photo[],
): Partial<Journey> => ({
  cover: change(cover ? [cover] : [], id).at(-1),
  stops: stops.map((stop) => ({
    ...stop,
    photos: change(stop.photos, stop.id),
    activities: stop.activities.map((activity) => ({
      ...activity,
      photos: change(activity.photos, activity.id),
    })),
  })),
});
