import type {ReactNode} from 'react';
import {ScrollView, StatusBar} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Image} from '@/ui/designSystem/Image';
import type {PictureSource} from '@/ui/media/Picture';
import {H3} from '@/ui/text/H3';
import {Paragraph} from '@/ui/text/Paragraph';
import {verticalScale} from '@/ui/theme/scale';

type Props = {
  picture: PictureSource;
  /** Already translated, like `text`. */
  title: string;
  text: string;
  /** The buttons. */
  children: ReactNode;
};

/** Full-screen message after posting a review or a photo. */
export function ResultPage({picture, title, text, children}: Props) {
  const {top, bottom} = useSafeAreaInsets();
  return (
    <ScrollView
      className="flex-1 bg-white"
      contentContainerClassName="px-4"
      contentContainerStyle={{
        paddingTop: top + verticalScale(60),
        paddingBottom: bottom + verticalScale(20),
      }}
    >
      <StatusBar barStyle="dark-content" />
      <Image source={picture} width={240} height={240} style="self-center bg-transparent" />
      <H3 isLocalized style={heading}>
        {title}
      </H3>
      <Paragraph isLocalized style={spaced}>
        {text}
      </Paragraph>
      {children}
    </ScrollView>
  );
}

const heading = {marginTop: verticalScale(20), fontWeight: '600'} as const;
const spaced = {marginVertical: verticalScale(20)};
