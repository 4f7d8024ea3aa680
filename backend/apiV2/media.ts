import type {MediaResponse, UserResponse} from '@/api/apiV2/types.gen';
import type {Person, Photo} from '../world/model';

/** Photos and people in the records of API v2. */
export const toMedia = (photo: Photo, order: number, origin: string): MediaResponse => ({
  id: photo.id,
  order,
  displayType: photo.displayType,
  type: photo.type,
  videoType: photo.videoType,
  url: toAbsoluteUrl(photo.path, origin),
  submittedBy: photo.by && toUser(photo.by, origin),
  createdAt: photo.addedAt,
});

export const toUser = ({name, avatar}: Person, origin: string): UserResponse => ({
  displayName: name,
  profilePhoto: avatar ? toAvatar(avatar, origin) : null,
});

export const toAvatar = (path: string, origin: string): MediaResponse => ({
  id: path,
  order: 0,
  displayType: 'user_generated',
  type: 'photo',
  url: toAbsoluteUrl(path, origin),
});

/** Some videos are on other servers, so `path` can also be a full URL. */
export const toAbsoluteUrl = (path: string, origin: string) => new URL(path, origin).href;
