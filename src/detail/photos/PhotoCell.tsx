import {Pressable, useWindowDimensions, View} from 'react-native';
import {MEDIA_TYPES, VIDEO_TYPES, type MediaItem} from '@/core/mediaTypes';
import {useIntl} from '@/i18n/IntlProvider';
import {Video} from '@/platform/media';
import {Icon} from '@/ui/Icon';
import {focusRing} from '@/ui/media/focusRing';
import {getResizeImage, replaceImageUrlDomain} from '@/ui/media/getResizeImage';
import {Picture} from '@/ui/media/Picture';
import {TRYoutubePlayer} from '@/ui/media/TRYoutubePlayer';

type Props = {
  item: MediaItem | null;
  /** Such as "3/12", for screen readers. */
  position: string;
  width: number;
  onPress: () => void;
};

/** A photo or video in the grid. YouTube videos play in the grid, everything else opens large. */
export function PhotoCell({item, position, width, onPress}: Props) {
  const {formatMessage} = useIntl();
  const window = useWindowDimensions();
  if (!item) return null;
  const isVideo = item.type === MEDIA_TYPES.VIDEO;
  if (isVideo && item.videoType === VIDEO_TYPES.YOUTUBE) {
    return (
      <View className={frame} style={{width}}>
        <TRYoutubePlayer uri={item.url} width={width} height={120} />
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={`${formatMessage(isVideo ? 'general.label.video' : 'general.label.photo')} ${position}`}
      className={`${frame} ${focusRing.own}`}
      style={{width}}
      onPress={onPress}
    >
      {isVideo ? (
        <VideoThumbnail url={replaceImageUrlDomain(item.url ?? '')} />
      ) : (
        <Picture source={getResizeImage(item.url, window.width)} />
      )}
    </Pressable>
  );
}

const frame = 'h-[120px] overflow-hidden rounded-xl bg-pineGreen2';

/** The first picture of a video. */
const VideoThumbnail = ({url}: {url: string}) => (
  <View className="size-full items-center justify-center" style={{pointerEvents: 'none'}}>
    <Video url={url} label="" controls={false} style={{width: '100%', height: '100%'}} />
    <View className="absolute size-11 items-center justify-center rounded-full bg-semiTransparent">
      <Icon name="play" size={20} fill="white" />
    </View>
  </View>
);
