import {VIDEO_TYPES, type MediaItem} from '@/core/mediaTypes';
import {Video} from '@/platform/media';
import {TRYoutubePlayer} from './TRYoutubePlayer';

type Props = {
  item: MediaItem;
  /** What a screen reader calls it. */
  label: string;
  isShown: boolean;
  width: number;
  height: number;
};

/** A video of either kind on one of several pages. It stops when its page is turned. */
export function PagedVideo({item: {url, videoType}, label, isShown, ...size}: Props) {
  if (videoType !== VIDEO_TYPES.YOUTUBE) {
    return <Video url={url ?? ''} label={label} isShown={isShown} style={size} />;
  }
  // Its player cannot be told to pause, so it leaves with its page.
  return isShown && <TRYoutubePlayer uri={url} {...size} />;
}
