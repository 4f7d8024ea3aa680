import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {IconSet} from '../IconSet';
import {colors} from '../theme/palette';
import {moderateScale} from '../theme/scale';
import {Choice, indicatorStyle, type ChoiceProps} from './Choice';

export type CheckboxProps = ChoiceProps & {
  onChange?: () => void;
  /**
   * Name for screen readers, if the label stands beside the box. A label with a link must do so:
   * inside, keyboards and screen readers don't reach the link.
   */
  'aria-label'?: string;
  /** Style of the row with the label. */
  containerStyle?: StyleProp<ViewStyle>;
};

export const Checkbox = ({
  isChecked = false,
  isDisabled = false,
  onChange = () => {},
  style,
  containerStyle,
  children,
  'aria-label': label,
}: CheckboxProps) => (
  <Choice
    role="checkbox"
    aria-label={label}
    isChecked={isChecked}
    isDisabled={isDisabled}
    style={containerStyle}
    indicator={
      <View style={[styles.box, isChecked && styles.checked, style]}>
        {isChecked && <IconSet.UISmall.CheckMark fill={colors.white} />}
      </View>
    }
    onPress={onChange}
  >
    {children}
  </Choice>
);

const styles = StyleSheet.create({
  box: {...indicatorStyle, borderRadius: moderateScale(5)},
  checked: {backgroundColor: colors.green, borderColor: colors.green},
});
