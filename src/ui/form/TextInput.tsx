import type {ComponentType} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {IconSet} from '../IconSet';
import {colors} from '../theme/palette';
import {horizontalScale} from '../theme/scale';
import {TextField, type TextFieldProps} from './TextField';

export type TextInputProps = Omit<TextFieldProps, 'end'> & {
  /** Called by a button that clears the field. The button is shown while the field has a value. */
  onClear?: () => void;
  /** Shown while there is no clear button. */
  rightIcon?: ComponentType<{fill?: string}>;
  rightIconFill?: string;
};

export function TextInput({
  onClear,
  rightIcon: RightIcon,
  rightIconFill,
  ...field
}: TextInputProps) {
  const canClear = onClear && !!field.value;
  return (
    <TextField
      {...field}
      end={
        canClear ? (
          <ClearButton onPress={onClear} />
        ) : (
          RightIcon && (
            <View style={styles.icon}>
              <RightIcon fill={rightIconFill} />
            </View>
          )
        )
      }
    />
  );
}

const ClearButton = ({onPress}: {onPress: () => void}) => (
  <Pressable
    role="button"
    aria-label={useIntl().formatMessage('recent.searches.clear')}
    style={[styles.icon, styles.button]}
    onPress={onPress}
  >
    <IconSet.UIBig.Close fill={colors.pineGreen4} />
  </Pressable>
);

const styles = StyleSheet.create({
  icon: {paddingLeft: horizontalScale(12)},
  // Reaches to the edges of the box.
  button: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    minHeight: 44,
    marginRight: -horizontalScale(15),
    paddingRight: horizontalScale(15),
  },
});
