import type {ComponentType, ReactNode} from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import type {MessageValues} from '@/i18n/format';
import {dynamicId, type LocalizableProps} from '@/i18n/messageIds';
import {copyText} from '../copyText';
import {Paragraph} from '../text/Paragraph';
import {colors, typography} from '../theme/palette';
import {horizontalScale, moderateScale, verticalScale} from '../theme/scale';

type Props = {
  titleLocalizationValues?: MessageValues;
  titleStyle?: StyleProp<TextStyle>;
  icon?: ComponentType;
  handleRightLabelPress?: () => void;
  handlePress?: () => void;
  /** A press on the texts copies this value and shows `clipboardCopyMessage` in a toast. */
  clipboardValue?: string;
  clipboardCopyMessage?: string;
  /** Shown below the row, or instead of the title if there is none. */
  renderContent?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  rootStyle?: StyleProp<ViewStyle>;
} & LocalizableProps<'title', 'isLocalized'> &
  LocalizableProps<'subtitle', 'isSubtitleLocalized'> &
  LocalizableProps<'rightLabel', 'isRightLabelLocalized'>;

/** A row of a menu or a list of facts. */
export function ListItem({
  title,
  isLocalized,
  titleLocalizationValues,
  titleStyle,
  subtitle,
  isSubtitleLocalized,
  icon: RowIcon,
  rightLabel,
  isRightLabelLocalized,
  handleRightLabelPress,
  handlePress,
  clipboardValue,
  clipboardCopyMessage,
  renderContent,
  style,
  rootStyle,
}: Props) {
  const copy =
    clipboardValue === undefined ? undefined : () => copyText(clipboardValue, clipboardCopyMessage);
  return (
    <PressableArea
      onPress={handlePress}
      containsButtons={!!copy || !!handleRightLabelPress}
      style={[styles.root, rootStyle]}
    >
      <View style={[styles.row, style]}>
        <View style={styles.left}>
          {RowIcon && (
            <View style={styles.icon}>
              <RowIcon />
            </View>
          )}
          <PressableArea onPress={copy} style={styles.texts}>
            {title ? (
              <Paragraph
                isLocalized={isLocalized}
                values={titleLocalizationValues}
                style={titleStyle}
              >
                {dynamicId(title)}
              </Paragraph>
            ) : (
              renderContent?.()
            )}
            {subtitle ? (
              <Paragraph isSmall isLocalized={isSubtitleLocalized} style={styles.subtitle}>
                {dynamicId(subtitle)}
              </Paragraph>
            ) : null}
          </PressableArea>
        </View>
        {rightLabel ? (
          <PressableArea hitSlop={13} onPress={handleRightLabelPress} style={styles.right}>
            <Paragraph
              isSmall
              isLocalized={isRightLabelLocalized}
              style={[styles.rightLabel, handleRightLabelPress && styles.link]}
            >
              {dynamicId(rightLabel)}
            </Paragraph>
          </PressableArea>
        ) : null}
      </View>
      {title ? renderContent?.() : null}
    </PressableArea>
  );
}

type PressableAreaProps = {
  onPress?: () => void;
  /** Set if there are buttons inside: a button around them hides them from screen readers. */
  containsButtons?: boolean;
  hitSlop?: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Can be pressed only if there is an `onPress`. */
const PressableArea = ({onPress, containsButtons = false, hitSlop, ...rest}: PressableAreaProps) =>
  onPress ? (
    <Pressable
      role={containsButtons ? undefined : 'button'}
      accessible={!containsButtons}
      hitSlop={hitSlop}
      className="active:opacity-60"
      onPress={onPress}
      {...rest}
    />
  ) : (
    <View {...rest} />
  );

const styles = StyleSheet.create({
  root: {
    marginBottom: moderateScale(8),
    borderBottomWidth: 1,
    borderBottomColor: colors.pineGreen5,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingTop: moderateScale(8),
    paddingBottom: moderateScale(16),
  },
  left: {flex: 1, flexDirection: 'row', alignItems: 'center'},
  icon: {marginRight: horizontalScale(16)},
  texts: {flex: 1, paddingRight: horizontalScale(8)},
  subtitle: {
    marginTop: verticalScale(2),
    paddingRight: moderateScale(16),
    color: colors.pineGreen3,
  },
  right: {justifyContent: 'center'},
  rightLabel: {fontWeight: typography.fontWeightMedium},
  link: {color: colors.green},
});
