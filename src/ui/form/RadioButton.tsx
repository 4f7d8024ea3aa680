import {StyleSheet, View} from 'react-native';
import {colors} from '../theme/palette';
import {moderateScale} from '../theme/scale';
import {Choice, indicatorStyle, type ChoiceProps} from './Choice';

export type RadioButtonProps<Value = unknown> = ChoiceProps & {
  value: Value;
  onChange?: (value: Value) => void;
};

export const RadioButton = <Value,>({
  value,
  isChecked = false,
  isDisabled = false,
  onChange = () => {},
  style,
  children,
}: RadioButtonProps<Value>) => (
  <Choice
    role="radio"
    isChecked={isChecked}
    isDisabled={isDisabled}
    style={styles.row}
    indicator={
      <View style={[styles.circle, isChecked && styles.checked, style]}>
        {isChecked && <View style={styles.bullet} />}
      </View>
    }
    onPress={() => onChange(value)}
  >
    {children}
  </Choice>
);

const styles = StyleSheet.create({
  row: {alignItems: 'center'},
  circle: {...indicatorStyle, borderRadius: moderateScale(50)},
  checked: {borderColor: colors.pineGreen2},
  bullet: {
    width: moderateScale(14),
    height: moderateScale(14),
    backgroundColor: colors.pineGreen2,
    borderRadius: moderateScale(50),
  },
});
