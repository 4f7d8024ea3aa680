import type {ReactNode} from 'react';
import {Pressable, StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {I18nText, type MessageChildren} from '../text/I18nText';
import {colors, typography} from '../theme/palette';
import {horizontalScale, moderateScale} from '../theme/scale';
import {pressWithSpace} from './pressWithSpace';

export type ChoiceProps = {
  isChecked?: boolean;
  isDisabled?: boolean;
  /** Style of the box or circle. In `Choice` itself, this is the style of the whole row. */
  style?: StyleProp<ViewStyle>;
  /** Message id of the label, or an element that replaces the label. */
  children?: MessageChildren;
};

type Props = ChoiceProps & {
  role: 'checkbox' | 'radio';
  indicator: ReactNode;
  'aria-label'?: string;
  onPress: () => void;
};

/** A check box or radio button with its label. */
export const Choice = ({
  role,
  isChecked,
  isDisabled,
  style,
  children,
  indicator,
  onPress,
  'aria-label': label,
}: Props) => (
  <Pressable
    role={role}
    aria-label={label}
    aria-checked={isChecked}
    disabled={isDisabled}
    hitSlop={12}
    style={[styles.row, isDisabled && styles.disabled, style]}
    onPress={onPress}
    {...(!isDisabled && pressWithSpace(onPress))}
  >
    {indicator}
    {typeof children === 'string' ? <I18nText style={styles.label}>{children}</I18nText> : children}
  </Pressable>
);

/** The style that the box and the circle share. */
export const indicatorStyle: ViewStyle = {
  alignItems: 'center',
  justifyContent: 'center',
  width: moderateScale(20),
  height: moderateScale(20),
  marginRight: horizontalScale(16),
  backgroundColor: colors.white,
  borderWidth: horizontalScale(1),
  borderColor: colors.pineGreen3,
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  disabled: {opacity: 0.5},
  label: {...typography.checkboxLabel, color: colors.pineGreen2, flexShrink: 1},
});
