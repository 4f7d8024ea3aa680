import {View} from 'react-native';
import {Path, Svg} from '@/platform/svg';

/** The app's motorhome in white, 44 points wide. Takes no space, and is centred on its position. */
export const DefaultAvatarLogo = () => (
  <View className="size-0 items-center justify-center">
    <Svg width={44} height={44} viewBox="0 0 44 44" fill="white">
      <Path fillRule="evenodd" d={body} />
      <Path d={wheels} />
    </Svg>
  </View>
);

const body =
  'M9.68 11.15h20.72a3.08 3.08 0 0 1 3.08 3.08v.56a2.24 2.24 0 0 1-1.96 2.24l2.52 5.04h1.12a1.96 1.96 0 0 1 1.96 1.96v3.92a1.68 1.68 0 0 1-1.68 1.68H33.47A4.2 4.2 0 1 0 25.09 29.63H19.47A4.2 4.2 0 1 0 11.09 29.63H8.56a1.68 1.68 0 0 1-1.68-1.68V13.95a2.8 2.8 0 0 1 2.8-2.8Z' +
  'M11.92 15.35h7.84a.84.84 0 0 1 .84.84v4.2a.84.84 0 0 1-.84.84H11.92a.84.84 0 0 1-.84-.84V16.19a.84.84 0 0 1 .84-.84Z' +
  'M24.52 16.19a.84.84 0 0 1 .84-.84h2.66a.84.84 0 0 1 .7.42l2.24 4.62a.56.56 0 0 1-.56.84h-5.04a.84.84 0 0 1-.84-.84Z';
const wheels =
  'M11.78 29.35a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0ZM25.78 29.35a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0Z';
