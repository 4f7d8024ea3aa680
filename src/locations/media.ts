import type {Photo as PhotoRecord} from '@/api/apiV1/types.gen';
import type {MediaResponse} from '@/api/apiV2/types.gen';
import {MEDIA_TYPES} from '@/core/mediaTypes';

/** Where a photo or video of a location belongs. */
export const MEDIA_DISPLAY_TYPES = {
  OWNER: 'owner_generated',
  USER: 'user_generated',
  COVER_PHOTO: 'cover_photo',
  ABOUT_US: 'about_us',
} as const;
export const ENTITY_TYPES = {LOCATION: 'location'} as const;

/** A photo or video with who added it, as API v1 gives them. */
export type Photo = Omit<PhotoRecord, 'type' | 'videoType'> & {
  /** One of `MEDIA_TYPES`. */
  type?: string;
  /** One of `VIDEO_TYPES`. */
  videoType?: string | null;
};

/** What a host shows on their page, as a photo among those of travellers. */
export const mapV2MediaToPhoto = ({
  url,
  type,
  videoType,
  createdDate,
  width,
  height,
  user,
}: MediaResponse & Pick<Photo, 'width' | 'height' | 'createdDate' | 'user'>): Photo => ({
  url,
  type,
  videoType,
  createdDate,
  width: width || UNKNOWN_SIZE,
  height: height || UNKNOWN_SIZE,
  user: user ?? {screenName: ''},
});

const UNKNOWN_SIZE = 500;

type MediaFilter = {
  mediaItems?: readonly MediaResponse[] | null;
  /** Without it items of every type are taken. */
  mediaDisplayType?: string;
  mediaType?: string;
  videoType?: string;
  /** Asks for the pictures in this width. */
  width?: number;
};

/** Media as the entries of a picture list. */
export const mediaItemsToFileList = ({
  mediaItems,
  mediaDisplayType,
  mediaType = MEDIA_TYPES.IMAGE,
  videoType,
  width,
}: MediaFilter) =>
  (mediaItems ?? [])
    .filter(
      (item) =>
        (!mediaDisplayType || (item.displayType === mediaDisplayType && item.type === mediaType)) &&
        (!videoType || item.videoType === videoType),
    )
    .map(({id, url}) => ({
      uid: id,
      status: 'done',
      url: width ? `${url}?width=${width}` : url,
    }));
