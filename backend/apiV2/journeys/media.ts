import {randomUUID} from 'node:crypto';
import type * as operations from '@/api/apiV2/sdk.gen';
import type {Handlers, ServiceRequest} from '../../contract/handlers';
import {refuse} from '../../contract/refuse';
import type {Journey, Photo} from '../../journeys/model';
import {changeJourney, journeysIn} from '../../journeys/store';
import type {State} from '../../state';
import {createUploadPath, deletePicture, hasPicture} from '../../uploads';
import {ownJourney} from './lookUp';

/** A photo whose upload the app has requested, but not yet reported as finished or failed. */
interface Upload extends Photo {
  userId: string;
  /** The id of the journey (for its cover), or of one of its stops or activities. */
  of: string;
}

const uploadsIn = (state: State) => state.collection<Upload>('journeyUploads');

export const journeyMedia: Handlers<typeof operations> = {
  postV1JourneysByIdMediaRequestUpload: (request) => {
    const {state, user, path, body, origin} = request;
    const {entityId} = body;
    requireRoomForPhoto(ownJourney(request, path.id), entityId);
    const id = randomUUID();
    const picture = createUploadPath(state, user.id, id);
    uploadsIn(state).set(id, {id, userId: user.id, of: entityId, path: picture});
    return [200, {uploadUrl: origin + picture, mediaId: id, photoUrl: origin + picture}];
  },

  /** Idempotent: the app repeats the call if it missed the first response. */
  postV1JourneysByIdMediaByMediaIdUploadSuccess: (request) => {
    const {state, path} = request;
    const journey = ownJourney(request, path.id);
    const {mediaId} = path;
    if (hasPhoto(journey, mediaId)) return [204];
    const {of, path: picture} = uploadsIn(state).get(mediaId) ?? refuseUnknownPhoto();
    if (!hasPicture(state, mediaId)) refuse(409, 409, 'The photo has not arrived');
    requireRoomForPhoto(journey, of);
    const photo = {id: mediaId, path: picture};
    changeJourney(
      state,
      journey,
      mapPhotos(journey, (photos, id) => (id === of ? [...photos, photo] : photos)),
    );
    uploadsIn(state).delete(mediaId);
    return [204];
  },

  postV1JourneysByIdMediaByMediaIdUploadFailed: (request) => {
    removePhoto(request, request.path);
    return [204];
  },

  deleteV1JourneysByIdMediaByMediaId: (request) => {
    const {path} = request;
    if (!hasPhoto(ownJourney(request, path.id), path.mediaId)) refuseUnknownPhoto();
    removePhoto(request, path);
    return [204];
  },
};

const removePhoto = (
  request: Pick<ServiceRequest, 'state' | 'user'>,
  {id, mediaId}: {id: string; mediaId: string},
) => {
  const {state} = request;
  const journey = ownJourney(request, id);
  const without = (photos: readonly Photo[]) => photos.filter((photo) => photo.id !== mediaId);
  if (hasPhoto(journey, mediaId)) changeJourney(state, journey, mapPhotos(journey, without));
  uploadsIn(state).delete(mediaId);
  // Copies of a journey use the same file, so it is only deleted when no journey needs it.
  if (!journeysIn(state).some((each) => hasPhoto(each, mediaId))) deletePicture(state, mediaId);
};

const refuseUnknownPhoto = () => refuse(404, 404, 'The journey has no such photo');

const photosByEntity = (journey: Journey) => {
  const all = new Map<string, readonly Photo[]>([
    [journey.id, journey.cover ? [journey.cover] : []],
  ]);
  for (const stop of journey.stops) {
    for (const {id, photos} of [stop, ...stop.activities]) all.set(id, photos);
  }
  return all;
};

const hasPhoto = (journey: Journey, id: string) =>
  [...photosByEntity(journey).values()].flat().some((photo) => photo.id === id);

/** Refuses another photo if a stop or activity is full. A new cover replaces the old one. */
const requireRoomForPhoto = (journey: Journey, of: string) => {
  const photos =
    photosByEntity(journey).get(of) ?? refuse(404, 404, 'The journey has no such stop or activity');
  if (of !== journey.id && photos.length >= MAX_PHOTOS)
    refuse(409, 409, `${MAX_PHOTOS} photos are the most`);
};
const MAX_PHOTOS = 5;

const mapPhotos = (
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
