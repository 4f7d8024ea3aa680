import {useId, type ReactNode} from 'react';
import {StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {IS_IOS} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {colors, typography} from '../theme/palette';
import {verticalScale} from '../theme/scale';
import {FieldError} from './FieldError';
import type {Message} from './message';

type Props = {
  label?: Message;
  /** At the end of the label's line. */
  counter?: string;
  error?: Message;
  isErrorHidden?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Renders the control. The `properties` tell screen readers its label and its error. */
  children: (properties: object) => ReactNode;
};

/** A control with its label above and its error below. */
export function Field({label, counter, error, isErrorHidden, style, children}: Props) {
  const {formatMessage} = useIntl();
  const id = useId();
  const labelId = `${id}label`;
  const errorId = `${id}error`;
  const properties = {
    'aria-labelledby': label && labelId,
    // iOS ignores `aria-labelledby`.
    accessibilityLabel: IS_IOS && label ? formatMessage(label) : undefined,
    'aria-describedby': error && errorId,
    'aria-invalid': !!error && !isErrorHidden,
    // Android and iOS ignore `aria-describedby`.
    accessibilityHint: error && formatMessage(error),
  };
  return (
    <View style={style}>
      {!!(label || counter) && (
        <View style={styles.head}>
          {!!label && (
            <Text id={labelId} style={[styles.text, styles.label]}>
              {formatMessage(label)}
            </Text>
          )}
          {!!counter && <Text style={styles.text}>{counter}</Text>}
        </View>
      )}
      {children(properties)}
      {!!error && <FieldError id={errorId} message={error} isHidden={isErrorHidden} />}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {flexDirection: 'row', justifyContent: 'space-between', marginBottom: verticalScale(8)},
  text: {...typography.inputLabel, color: colors.black},
  label: {flexShrink: 1},
});
