export const MEDIA_TYPES = {IMAGE: 'photo', VIDEO: 'video'} as const;
export const VIDEO_TYPES = {YOUTUBE: 'youtube', NATIVE: 'native'} as const;

/** An item of a photo gallery. Every `type` other than 'video' counts as a photo. */
export type MediaItem = {
  url?: string | null;
  type?: string | null;
  /** One of `VIDEO_TYPES`. */
  videoType?: string | null;
};
