import {useEffect, useRef, useState} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {MEDIA_TYPES, type MediaItem} from '@/core/mediaTypes';
import {useIntl} from '@/i18n/IntlProvider';
import {Image} from '../designSystem/Image';
import {Text} from '../designSystem/Text';
import {getResizeImage} from './getResizeImage';
import {PagedVideo} from './PagedVideo';
import {Pager, type PagerHandle} from './Pager';

type Props = {
  images?: readonly (MediaItem | null | undefined)[] | null;
  /** Index of the first item to show. When it changes, the carousel scrolls to the new one. */
  selectedImageIndex?: number;
};

/** Photos that zoom, and videos, each as wide as the window. */
export function CarouselComponent({images, selectedImageIndex}: Props) {
  const {width} = useWindowDimensions();
  const [index, setIndex] = useState(selectedImageIndex ?? 0);
  const [selected, setSelected] = useState(selectedImageIndex);
  const [isZoomed, setIsZoomed] = useState(false);
  const pager = useRef<PagerHandle>(null);
  const items = images ?? [];

  if (selected !== selectedImageIndex) {
    setSelected(selectedImageIndex);
    setIndex(selectedImageIndex ?? index);
  }
  const scrollTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    if (selectedImageIndex === undefined) return;
    // Scrolling has no effect while the screen is still sliding in.
    const scroll = () => pager.current?.scrollToPage(selectedImageIndex);
    scrollTimer.current = setTimeout(scroll, 500);
    return () => clearTimeout(scrollTimer.current);
  }, [selectedImageIndex]);
  const onIndexChange = (page: number) => {
    // The traveller has already chosen another page, so cancel the scroll.
    clearTimeout(scrollTimer.current);
    setIndex(page);
  };

  return (
    <View className="flex-1">
      <Pager
        ref={pager}
        pages={items.map(
          (item, page) =>
            item && (
              <MediaPage
                key={page}
                item={item}
                position={`${page + 1}/${items.length}`}
                isShown={page === index}
                onZoomChange={setIsZoomed}
              />
            ),
        )}
        width={width}
        index={index}
        onIndexChange={onIndexChange}
        isLocked={isZoomed}
      />
      {index < items.length && (
        <Text className="absolute inset-x-0 bottom-5 text-center" style={{pointerEvents: 'none'}}>
          {`${index + 1}/${items.length}`}
        </Text>
      )}
    </View>
  );
}

type MediaPageProps = {
  item: MediaItem;
  position: string;
  isShown: boolean;
  onZoomChange: (isZoomed: boolean) => void;
};

function MediaPage({item, position, isShown, onZoomChange}: MediaPageProps) {
  const window = useWindowDimensions();
  const {formatMessage} = useIntl();
  const size = {width: window.width, height: 0.75 * window.height};
  if (item.type !== MEDIA_TYPES.VIDEO) {
    return (
      <Image
        shouldZoom
        source={getResizeImage(item.url, window.width)}
        resizeMode="contain"
        style="flex-1 bg-neutral96"
        jsStyle={size}
        label={`${formatMessage('general.label.photo')} ${position}`}
        onZoomChange={onZoomChange}
      />
    );
  }
  return <PagedVideo item={item} label={position} isShown={isShown} {...size} />;
}
