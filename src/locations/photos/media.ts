import type {Photo as PhotoRecord} from '@/api/apiV1/types.gen';
import type {MediaResponse} from '@/api/apiV2/types.gen';
import {MEDIA_TYPES} from '@/core/mediaTypes';

/** Where a photo or video of a location is shown: the values of `displayType`. */
export const MEDIA_DISPLAY_TYPES = {
  OWNER: 'owner_generated',
  USER: 'user_generated',
  COVER_PHOTO: 'cover_photo',
  ABOUT_US: 'about_us',
} as const;
/** @unused */
export const ENTITY_TYPES = {LOCATION: 'location'} as const;

/** A photo or video from API v1, with the user who added it. */
export type Photo = Omit<PhotoRecord, 'type' | 'videoType'> & {
  /** One of `MEDIA_TYPES`. */
  type?: string;
  /** One of `VIDEO_TYPES`. */
  videoType?: string | null;
};

/**
 * Converts a host's photo or video from API v2 to the form of travellers' photos in API v1. No
 * screen uses the result yet: see `photos.ts`.
 */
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
  /** Without it `mediaType` is ignored, too. */
  mediaDisplayType?: string;
  mediaType?: string;
  videoType?: string;
  /** Asks for the pictures in this width. */
  width?: number;
};

/** Filters media, and converts them to the entries of a list of files. */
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
