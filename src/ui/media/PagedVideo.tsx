import {VIDEO_TYPES, type MediaItem} from '@/core/mediaTypes';
import {Video} from '@/platform/media';
import {replaceImageUrlDomain} from './getResizeImage';
import {TRYoutubePlayer} from './TRYoutubePlayer';

type Props = {
  item: MediaItem;
  /** What a screen reader calls the video. */
  label: string;
  isShown: boolean;
  width: number;
  height: number;
};

/** A YouTube video or a video file on a page of a pager. It stops when the page is hidden. */
export function PagedVideo({item: {url, videoType}, label, isShown, ...size}: Props) {
  if (videoType !== VIDEO_TYPES.YOUTUBE) {
    const currentUrl = replaceImageUrlDomain(url ?? '');
    return <Video url={currentUrl} label={label} isShown={isShown} style={size} />;
  }
  // The YouTube player can't be paused from here, so it is removed while its page is hidden.
  return isShown && <TRYoutubePlayer uri={url} {...size} />;
}
