import {StyleSheet, TextInput} from 'react-native';

/**
 * An invisible field that tells password managers the e-mail address. Otherwise they would store
 * the new password with the field above it, a screen name that can't be used to log in.
 */
export const HiddenUsernameField = ({emailAddress}: {emailAddress: string}) => (
  <TextInput
    value={emailAddress}
    autoComplete="username"
    readOnly
    aria-hidden
    tabIndex={-1}
    style={styles.unseen}
  />
);

const styles = StyleSheet.create({unseen: {position: 'absolute', height: 1, opacity: 0}});
