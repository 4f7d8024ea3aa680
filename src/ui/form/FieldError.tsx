import {useEffect} from 'react';
import {AccessibilityInfo, StyleSheet, Text} from 'react-native';
import {IS_IOS} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {colors, typography} from '../theme/palette';
import {verticalScale} from '../theme/scale';
import type {Message} from './message';

type Props = {
  id?: string;
  message: Message;
  /** Hides the error, but keeps it connected to its field for screen readers. */
  isHidden?: boolean;
};

/** The error message of a field. Screen readers announce it as soon as it is shown. */
export function FieldError({id, message, isHidden = false}: Props) {
  const text = useIntl().formatMessage(message);
  useEffect(() => {
    // Other systems announce an alert by themselves.
    if (IS_IOS && !isHidden) AccessibilityInfo.announceForAccessibility(text);
  }, [text, isHidden]);
  return (
    <Text id={id} role="alert" aria-live="polite" style={[styles.error, isHidden && styles.hidden]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  error: {...typography.inputError, color: colors.orange, marginTop: verticalScale(8)},
  hidden: {display: 'none'},
});
