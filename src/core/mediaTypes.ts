export const MEDIA_TYPES = {IMAGE: 'photo', VIDEO: 'video'} as const;
export const VIDEO_TYPES = {YOUTUBE: 'youtube', NATIVE: 'native'} as const;

/** A photo or video as the pagers show it. Anything that doesn't say it is a video counts as a photo. */
export type MediaItem = {
  url?: string | null;
  type?: string | null;
  /** One of `VIDEO_TYPES`. */
  videoType?: string | null;
};
