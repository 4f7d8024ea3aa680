import {useState, type ReactNode} from 'react';
import {ActivityIndicator, Pressable, useWindowDimensions, View} from 'react-native';
import {MEDIA_TYPES, type MediaItem} from '@/core/mediaTypes';
import {NetworkMode} from '@/core/network/networkSlice';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {thumbnail} from '../cards/thumbnail';
import {cn} from '../cn';
import {focusRing} from './focusRing';
import {getResizeImage} from './getResizeImage';
import {PagedVideo} from './PagedVideo';
import {Picture, type PictureSource} from './Picture';
import {SingleViewSliderEmpty} from './SingleViewSliderEmpty';
import {SliderButtons, type SliderActions} from './SliderButtons';
import {SliderComponent} from './SliderComponent';

type Media = readonly (MediaItem | null | undefined)[];

type PagesProps = {
  photos?: Media | null;
  /** Files of downloaded countries. They show when there are no `photos`. */
  offlinePhotos?: readonly {url?: string | null}[] | null;
  /** Takes the first page, before the photos. */
  firstPositionView?: ReactNode;
  /** Called with all photos and the index of the pressed one. */
  onHandlePressImage?: (photos: Media, index: number) => void;
};

type Props = PagesProps &
  SliderActions & {
    isLoading?: boolean;
    emptyText?: MessageId;
    /** Called by the button that adds a first photo. It shows if `photos` is loaded but empty. */
    onHandleAddPhotoPressed?: () => void;
    showEmptyAddPhotoIcon?: boolean;
    className?: string;
  };

/** The photos and videos at the top of a page, which must have side margins of 12 points. */
export function SingleViewSlider({
  photos,
  offlinePhotos,
  firstPositionView,
  onHandlePressImage,
  isLoading = false,
  emptyText,
  onHandleAddPhotoPressed,
  showEmptyAddPhotoIcon,
  className,
  ...actions
}: Props) {
  const {formatMessage} = useIntl();
  const isEmpty = !photos?.length && !offlinePhotos?.length && !firstPositionView;
  return (
    <View className={cn('h-80 overflow-hidden rounded-4xl bg-white', className)}>
      {!isEmpty && <Pages {...{photos, offlinePhotos, firstPositionView, onHandlePressImage}} />}
      {isEmpty && isLoading && (
        <ActivityIndicator className="flex-1" colorClassName="accent-brand-tr-green" />
      )}
      {isEmpty && !isLoading && (
        <SingleViewSliderEmpty
          emptyText={emptyText ? formatMessage(emptyText) : ''}
          onAddPhotoPressed={photos ? onHandleAddPhotoPressed : undefined}
          showAddPhotoIcon={showEmptyAddPhotoIcon}
        />
      )}
      <SliderButtons {...actions} />
    </View>
  );
}

function Pages({photos, offlinePhotos, firstPositionView, onHandlePressImage}: PagesProps) {
  const window = useWindowDimensions();
  const [page, setPage] = useState(0);
  const width = window.width - 24;
  const firstPages = firstPositionView ? [firstPositionView] : [];
  const media = photos?.length
    ? photos.map((item, index) => (
        <MediaPage
          key={index}
          item={item}
          position={`${index + 1}/${photos.length}`}
          isShown={page === firstPages.length + index}
          width={width}
          onPress={onHandlePressImage && (() => onHandlePressImage(photos, index))}
        />
      ))
    : offlinePhotos?.map(({url}) => (
        <Photo key={url} source={thumbnail(url, NetworkMode.OFFLINE, window.width)} />
      ));
  const pages = [...firstPages, ...(media ?? [])];
  return <SliderComponent data={pages} width={width} onPageChange={setPage} />;
}

type MediaPageProps = {
  item?: MediaItem | null;
  position: string;
  isShown: boolean;
  width: number;
  onPress?: () => void;
};

function MediaPage({item, position, isShown, width, onPress}: MediaPageProps) {
  const {formatMessage} = useIntl();
  const window = useWindowDimensions();
  if (!item) return null;
  if (item.type === MEDIA_TYPES.VIDEO) {
    return (
      <View className="flex-1 bg-base-black">
        {/* Less high than the page, so that the dots don't cover the video's controls. */}
        <PagedVideo item={item} label={position} isShown={isShown} width={width} height={276} />
      </View>
    );
  }
  const label = `${formatMessage('general.label.photo')} ${position}`;
  const source = getResizeImage(item.url, window.width);
  if (!onPress) return <Photo source={source} label={label} />;
  return (
    <Pressable
      role="button"
      aria-label={label}
      className={cn('size-full', focusRing.own)}
      onPress={onPress}
    >
      <Photo source={source} />
    </Pressable>
  );
}

/** A photo that is a little darker at the top, so that the buttons stand out. */
const Photo = (props: {source?: PictureSource; label?: string}) => (
  <>
    <Picture {...props} priority="high" />
    <View
      className="absolute inset-x-0 top-0 h-20 bg-linear-to-b from-black/15 to-black/0"
      style={{pointerEvents: 'none'}}
    />
  </>
);
