import type {ReactNode} from 'react';
import {View} from 'react-native';
import {PageActions} from '../buttons/PageActions';
import {Text} from '../designSystem/Text';
import {CustomNavBackButton} from '../headers';

type Props = {
  goBack: () => void;
  /** A finished text. */
  title: string;
  handleShare?: () => void;
  handleFavourite?: () => void;
  isFav?: boolean;
  /** A button that only this page has. */
  children?: ReactNode;
};

/** The row in an `AnimatedHeader`: the way back, the title, and what can be done with the page. */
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
    {/* Keeps a title without buttons beside it in the middle. */}
    {!handleShare && !handleFavourite && !children && <View className="w-11" />}
    <PageActions onShare={handleShare} onHeart={handleFavourite} isFav={isFav} />
    {children}
  </View>
);
