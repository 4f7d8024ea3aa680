import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {IconSet} from '../IconSet';
import {horizontalScale, moderateScale, verticalScale} from '../theme/scale';
import {TextField, type TextFieldProps} from './TextField';

/** Where a new password is chosen, `autoComplete="new-password"` lets the phone suggest one. */
export type PasswordInputProps = Omit<
  TextFieldProps,
  'end' | 'isMultiline' | 'secureTextEntry' | 'autoCapitalize'
>;

export function PasswordInput(props: PasswordInputProps) {
  const [isHidden, setIsHidden] = useState(true);
  const {formatMessage} = useIntl();
  const Eye = isHidden ? IconSet.UISmall.EyeStrikethrough : IconSet.UISmall.Eye;
  return (
    <TextField
      autoComplete="current-password"
      autoCorrect={false}
      style={styles.field}
      inputStyle={styles.box}
      {...props}
      secureTextEntry={isHidden}
      end={
        <Pressable
          role="button"
          aria-label={formatMessage(isHidden ? 'forms.password.show' : 'forms.password.hide')}
          style={styles.eye}
          onPress={() => setIsHidden(!isHidden)}
        >
          <Eye />
        </Pressable>
      }
    />
  );
}

const styles = StyleSheet.create({
  field: {marginBottom: verticalScale(20)},
  box: {minHeight: moderateScale(56)},
  // Reaches to the edges of the box.
  eye: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    minHeight: 44,
    marginRight: -horizontalScale(15),
    paddingHorizontal: horizontalScale(20),
  },
});
