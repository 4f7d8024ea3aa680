import type {ReactNode} from 'react';
import {View} from 'react-native';
import {PageActions} from '../buttons/PageActions';
import {Text} from '../designSystem/Text';
import {CustomNavBackButton} from '../headers';

type Props = {
  goBack: () => void;
  /** Text, not a message id. */
  title: string;
  handleShare?: () => void;
  handleFavourite?: () => void;
  isFav?: boolean;
  /** A button that only this page has. */
  children?: ReactNode;
};

/** The content of an `AnimatedHeader`: a back button, the title, and the actions of the page. */
export const HeaderItems = ({
  goBack,
  title,
  handleShare,
  handleFavourite,
  isFav,
  children,
}: Props) => (
  <View className="flex-row items-center gap-2 px-3 py-2.5">
    <CustomNavBackButton type="arrow" onPress={goBack} />
    <Text
      role="heading"
      numberOfLines={1}
      size="lg"
      weight="semibold"
      className="flex-1 text-center"
    >
      {title}
    </Text>
    {/* As wide as the back button, so that a title without other buttons stays centred. */}
    {!handleShare && !handleFavourite && !children && <View className="w-11" />}
    <PageActions onShare={handleShare} onHeart={handleFavourite} isFav={isFav} />
    {children}
  </View>
);
