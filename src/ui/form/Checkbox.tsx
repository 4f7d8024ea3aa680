import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {IconSet} from '../IconSet';
import {colors} from '../theme/palette';
import {moderateScale} from '../theme/scale';
import {Choice, markStyle, type ChoiceProps} from './Choice';

export type CheckboxProps = ChoiceProps & {
  onChange?: () => void;
  /** Names a box whose label stands beside it, as one with a link must: inside, only a finger would find the link. */
  'aria-label'?: string;
  /** Of the row with the label. */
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
    mark={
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
  box: {...markStyle, borderRadius: moderateScale(5)},
  checked: {backgroundColor: colors.green, borderColor: colors.green},
});
