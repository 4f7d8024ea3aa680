import type {ReactNode} from 'react';
import {StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {Icon, type IconName} from '../Icon';
import {colors, fonts} from '../theme/palette';
import {horizontalScale, moderateScale} from '../theme/scale';

type Props = {
  /** The current choice. */
  text: string;
  iconName?: IconName;
  round?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The control that covers the box. Screen readers see only this control. */
  children: ReactNode;
};

/** The box that shows the current choice of a picker and opens the picker. */
export const PickerBox = ({
  text,
  iconName = 'template',
  round,
  style,
  textStyle,
  children,
}: Props) => (
  <View
    className="outline-ui-primary web:has-[:focus-visible]:outline-2"
    style={[styles.box, style, round && styles.round]}
  >
    <Text aria-hidden numberOfLines={1} style={[styles.text, textStyle]}>
      {text}
    </Text>
    <View aria-hidden style={styles.icon}>
      <Icon name={iconName} size={moderateScale(16)} fill={colors.pineGreen2} />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: {
    justifyContent: 'center',
    // Grows with the largest text sizes.
    minHeight: moderateScale(37),
    paddingLeft: horizontalScale(16),
    paddingRight: horizontalScale(40),
    borderWidth: 1,
    borderColor: colors.pineGreen4,
    borderRadius: moderateScale(6),
    backgroundColor: colors.white,
  },
  round: {borderRadius: 210},
  text: {fontFamily: fonts.radioCanada, fontSize: moderateScale(13), color: colors.pineGreen2},
  icon: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: horizontalScale(14),
    justifyContent: 'center',
  },
});
