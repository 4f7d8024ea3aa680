import {StatusBar, useWindowDimensions, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {IS_ANDROID} from '@/core/platformFlags';
import {CloseButton} from '@/ui/buttons/CloseButton';
import type {PictureSource} from '@/ui/media/Picture';
import {ZoomableImage} from '@/ui/media/ZoomableImage';

declare module '@/core/screens' {
  interface RouteParams {
    viewPhotoScreen: {imageSource: PictureSource};
  }
}

export function ViewPhotoScreen() {
  const {goBack} = useNavigation();
  const {top} = useSafeAreaInsets();
  const {width, height} = useWindowDimensions();
  const start = top + (IS_ANDROID ? 10 : 0);
  return (
    <View className="flex-1 bg-neutral96" style={{paddingTop: start}}>
      <StatusBar barStyle="dark-content" />
      <View className="flex-1 items-center justify-center">
        <ZoomableImage
          source={useNavigationParam<PictureSource>('imageSource')}
          style={{width, height: height - top - 20}}
        />
      </View>
      <View className="absolute right-4" style={{top: start}}>
        <CloseButton onPress={goBack} />
      </View>
    </View>
  );
}
