import {useState, type ReactNode, type Ref} from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {keyboard} from '@/platform/keyboard';
import {testProperties, type TestProps} from '../testProperties';
import {colors, typography} from '../theme/palette';
import {horizontalScale, moderateScale, verticalScale} from '../theme/scale';
import {Field} from './Field';
import type {Message} from './message';

export type TextFieldProps = Omit<TextInputProps, 'onChange' | 'style'> & {
  ref?: Ref<TextInput>;
  onChange?: (text: string) => void;
  label?: Message;
  placeholder?: Message;
  /** Hidden while the field has the focus, so that nobody is corrected while typing. */
  error?: Message;
  isDisabled?: boolean;
  isMultiline?: boolean;
  /** Style of the whole field, with its label and error. */
  style?: StyleProp<ViewStyle>;
  /** Style of the box around the text. */
  inputStyle?: StyleProp<ViewStyle>;
  testProps?: TestProps;
  /** Inside the box, after the text. */
  end?: ReactNode;
};

/** The base of all text fields. Passes all other props to the native input. */
export function TextField({
  value = '',
  onChange,
  onFocus,
  onBlur,
  label,
  placeholder,
  maxLength,
  error,
  isDisabled = false,
  isMultiline = false,
  style,
  inputStyle,
  testProps,
  end,
  ...rest
}: TextFieldProps) {
  const {formatMessage} = useIntl();
  const [isFocused, setIsFocused] = useState(false);
  return (
    <Field
      label={label}
      counter={maxLength === undefined ? undefined : `${value.length} / ${maxLength}`}
      error={error}
      isErrorHidden={isFocused}
      style={style}
    >
      {(properties) => (
        <View
          className={isFocused ? 'web:outline-2 web:outline-brand-tr-green-a11y' : undefined}
          style={[
            styles.box,
            isMultiline && styles.multilineBox,
            error && !isFocused && styles.wrong,
            inputStyle,
          ]}
        >
          <TextInput
            className="web:resize-none web:outline-none"
            style={[styles.input, isDisabled && styles.disabled]}
            value={value}
            // Phone keyboards add a space to a completed e-mail address. Browsers remove it.
            onChangeText={rest.inputMode === 'email' ? (text) => onChange?.(text.trim()) : onChange}
            onFocus={(event) => {
              onFocus?.(event);
              setIsFocused(true);
            }}
            onBlur={(event) => {
              onBlur?.(event);
              setIsFocused(false);
            }}
            placeholder={placeholder && formatMessage(placeholder)}
            placeholderTextColor={colors.silver}
            // Limits only what is typed: Android would cut off a value that is already longer.
            maxLength={maxLength === undefined ? undefined : Math.max(maxLength, value.length)}
            editable={!isDisabled}
            multiline={isMultiline}
            textAlignVertical={isMultiline ? 'top' : 'center'}
            autoCapitalize="none"
            {...(rest.returnKeyType === 'next' && focusNextOnSubmit)}
            {...properties}
            {...(testProps && testProperties(testProps.id, testProps.disableAccessible))}
            {...rest}
          />
          {end}
        </View>
      )}
    </Field>
  );
}

/** The "next" key moves to the next field and keeps the keyboard open. */
const focusNextOnSubmit = {
  submitBehavior: 'submit',
  onSubmitEditing: keyboard.focusNextField,
} as const;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.white,
    borderWidth: horizontalScale(1),
    borderColor: colors.pineGreen4,
    borderRadius: moderateScale(6),
    minHeight: moderateScale(56),
    paddingHorizontal: horizontalScale(15),
  },
  multilineBox: {
    alignItems: 'stretch',
    height: moderateScale(168),
    paddingVertical: verticalScale(10),
  },
  wrong: {borderColor: colors.orange},
  // As high as the box, so that a tap anywhere in the box reaches the input. Browsers shrink the
  // input only with this `minWidth`.
  input: {
    ...typography.inputText,
    color: colors.black,
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    padding: 0,
  },
  disabled: {opacity: 0.25},
});
