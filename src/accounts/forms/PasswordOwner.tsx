import {StyleSheet, TextInput} from 'react-native';

/**
 * Tells password managers whose password is being chosen, where the page doesn't show it. They
 * would keep it with the field above it, a screen name that signs nobody in.
 */
export const PasswordOwner = ({emailAddress}: {emailAddress: string}) => (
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
