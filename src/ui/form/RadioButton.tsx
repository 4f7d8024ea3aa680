import {StyleSheet, View} from 'react-native';
import {colors} from '../theme/palette';
import {horizontalScale, moderateScale} from '../theme/scale';
import {Choice, type ChoiceProps} from './Choice';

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
    mark={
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
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: moderateScale(20),
    height: moderateScale(20),
    marginRight: horizontalScale(16),
    backgroundColor: colors.white,
    borderWidth: horizontalScale(1),
    borderColor: colors.pineGreen3,
    borderRadius: moderateScale(50),
  },
  checked: {borderColor: colors.pineGreen2},
  bullet: {
    width: moderateScale(14),
    height: moderateScale(14),
    backgroundColor: colors.pineGreen2,
    borderRadius: moderateScale(50),
  },
});
