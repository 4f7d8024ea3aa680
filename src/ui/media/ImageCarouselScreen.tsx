import {useEffect} from 'react';
import {StatusBar, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useNumberParam} from '@/core/navigation/useNumberParam';
import {IS_ANDROID} from '@/core/platformFlags';
import {CloseButton} from '../buttons/CloseButton';
import {CarouselComponent} from './CarouselComponent';
import {getResizeImage} from './getResizeImage';

type Photo = {
  url?: string | null;
  /** The photo's own width in pixels, if it is known. */
  width?: number | null;
};

declare module '@/core/screens' {
  interface RouteParams {
    imageCarousel: {
      images: readonly Photo[];
      /** The photo to begin with. */
      initialIndex?: number;
      title?: string;
    };
  }
}

/** Shows the photos of a page one at a time, each as wide as the window. */
export function ImageCarouselScreen() {
  const images = useNavigationParam<readonly Photo[] | string>('images');
  const initialIndex = useNumberParam('initialIndex');
  const close = useStableCallback(useNavigation().goBack);
  const {top} = useSafeAreaInsets();
  // A deep link can open this screen too, but it can pass only strings, no photos.
  const photos = typeof images === 'object' ? images.map(toZoomablePhoto) : [];
  const isEmpty = !photos.length;
  useEffect(() => {
    if (isEmpty) close();
  }, [isEmpty, close]);
  return (
    <View className="flex-1 bg-neutral96" style={{paddingTop: top + (IS_ANDROID ? 10 : 0)}}>
      <StatusBar barStyle="dark-content" />
      <CloseButton className="mx-4 mb-2" onPress={close} />
      <CarouselComponent images={photos} selectedImageIndex={initialIndex} />
    </View>
  );
}

/** Larger than the window, so that travellers can zoom in. */
const toZoomablePhoto = ({url, width}: Photo) => ({url: getResizeImage(url, width ?? Infinity)});
