import type {ReactNode} from 'react';
import {StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {useRenderFunction} from '@/core/hooks/useRenderFunction';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {Icon} from '../Icon';
import {mergeAll} from '../mergeAll';
import {Image} from '../media/Image';
import type {PictureSource} from '../media/Picture';
import {colors, fonts} from '../theme/palette';
import {moderateScale} from '../theme/scale';
import {colors as tokens} from '../theme/tokens';
import {BookableBadge} from './BookableBadge';
import {thumbnail} from './thumbnail';

type Props = {
  direction?: 'horizontal' | 'vertical';
  thumbnailUrl?: PictureSource;
  /** Text, not a message id. */
  title?: string;
  titleNumberOfLines?: number;
  isSmall?: boolean;
  isClaimed?: boolean;
  isBookable?: boolean;
  style?: StyleProp<ViewStyle>;
  startContent?: () => ReactNode;
  endContent?: () => ReactNode;
};

/** A picture with a title, and room for facts above and below the title. */
export function Teaser({
  direction = 'horizontal',
  thumbnailUrl,
  title,
  titleNumberOfLines = 1,
  isSmall = false,
  isClaimed = false,
  isBookable = false,
  style,
  startContent,
  endContent,
}: Props) {
  const {mode} = useNetworkInfo();
  const styles = direction === 'horizontal' ? horizontal : vertical;
  const start = useRenderFunction(startContent);
  const end = useRenderFunction(endContent);
  return (
    <View style={[styles.card, style]}>
      <View style={styles.picture}>
        <Image
          source={thumbnail(thumbnailUrl, mode)}
          shape="pill"
          {...(isSmall ? smallPicture : picture)}
        />
        {isBookable && (
          <View style={styles.bookable}>
            <BookableBadge />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        {start && <View style={styles.start}>{start}</View>}
        <View style={styles.heading}>
          {isClaimed && <Icon name="badge" fill={tokens['ui-purpose-claimed']} />}
          <Text numberOfLines={titleNumberOfLines} style={styles.title}>
            {title}
          </Text>
        </View>
        {end && <View style={styles.end}>{end}</View>}
      </View>
    </View>
  );
}

const picture = {width: moderateScale(150), height: moderateScale(100)};
const smallPicture = {width: moderateScale(94), height: moderateScale(64)};

type Part = 'card' | 'picture' | 'bookable' | 'texts' | 'start' | 'heading' | 'end';
type Styles = Partial<Record<Part, ViewStyle>> & {title?: TextStyle};

const base: Styles = {
  card: {alignSelf: 'flex-start', overflow: 'hidden'},
  // Clips the badge on the picture to the picture's round corners.
  picture: {alignSelf: 'flex-start', borderRadius: 20, overflow: 'hidden'},
  bookable: {position: 'absolute', left: 0, top: 16},
  texts: {justifyContent: 'center'},
  start: {marginBottom: moderateScale(4)},
  heading: {flexDirection: 'row', alignItems: 'center', width: '100%'},
  title: {
    flex: 1,
    marginLeft: moderateScale(2),
    fontFamily: fonts.radioCanada,
    fontSize: moderateScale(17),
    color: colors.neutral10,
  },
  end: {marginTop: moderateScale(4)},
};

const createStyles = (layout: Styles) => StyleSheet.create(mergeAll(base, layout));

const horizontal = createStyles({
  card: {flexDirection: 'row', width: '100%'},
  picture: {marginRight: moderateScale(16)},
  texts: {flex: 1},
});
const vertical = createStyles({
  card: {flexDirection: 'column', width: moderateScale(150)},
  picture: {marginBottom: moderateScale(8)},
  texts: {width: '100%'},
});
