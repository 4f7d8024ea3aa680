import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {dynamicId, type LocalizableProps} from '@/i18n/messageIds';
import {createBigIcon} from './createIcon';
import {outlined} from './iconData';
import {iconSetPaths} from './iconSetData';
import {H4} from './text/H4';
import {Paragraph} from './text/Paragraph';
import {colors} from './theme/palette';
import {horizontalScale, moderateScale, verticalScale} from './theme/scale';

type Props = {
  type: 'error' | 'success';
  title: string;
  endContent?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Keeps clear of the status bar, for a card at the top of the window. */
  addTopPadding?: boolean;
} & LocalizableProps<'title', 'isTitleLocalized'> &
  LocalizableProps<'description', 'isDescriptionLocalized'>;

/** An error or success message, on a whole screen or inside one. */
export function StatusCard({
  type,
  title,
  isTitleLocalized,
  description,
  isDescriptionLocalized,
  endContent,
  style,
  addTopPadding = true,
}: Props) {
  const insets = useSafeAreaInsets();
  const isError = type === 'error';
  const color = isError ? colors.orange : colors.green;
  const StatusIcon = isError ? Warning : CheckMark;
  const paddingTop = 10 + (addTopPadding ? insets.top : 0);
  return (
    <View style={[styles.card, isError ? styles.error : styles.success, style, {paddingTop}]}>
      <View style={styles.heading}>
        <StatusIcon fill={color} />
        <H4 isLocalized={isTitleLocalized} style={[styles.title, {color}]}>
          {dynamicId(title)}
        </H4>
      </View>
      {description ? (
        <Paragraph isLocalized={isDescriptionLocalized} style={styles.description}>
          {dynamicId(description)}
        </Paragraph>
      ) : null}
      {endContent?.()}
    </View>
  );
}

// Not from `IconSet`: importing that here would load all flags at startup.
const Warning = createBigIcon(iconSetPaths.warningOutline);
const CheckMark = createBigIcon(outlined.check);

const styles = StyleSheet.create({
  card: {
    borderRadius: moderateScale(6),
    paddingHorizontal: horizontalScale(20),
    paddingBottom: moderateScale(16),
  },
  error: {backgroundColor: '#FFEAE6'},
  success: {
    backgroundColor: colors.white,
    borderWidth: moderateScale(1),
    borderColor: colors.pineGreen4,
  },
  heading: {flexDirection: 'row', alignItems: 'center'},
  title: {flexShrink: 1, marginLeft: horizontalScale(8)},
  description: {marginTop: verticalScale(8)},
});
