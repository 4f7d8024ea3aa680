import type {AlertButton, AlertOptions} from 'react-native';
import type {Unsubscribe} from '../unsubscribe';

/**
 * At most three buttons, because Android shows no more. Returns a function that closes the alert
 * without an answer. It works only in browsers; phones keep the alert open.
 */
export type Alert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: Pick<AlertOptions, 'cancelable' | 'onDismiss'>,
) => Unsubscribe;
/**
 * A sheet with at most two entries. Resolves with the index of the chosen one, or with undefined if
 * the traveller cancels.
 */
export type ShowActionSheet = (
  entries: string[],
  texts?: {title?: string; message?: string; cancel?: string},
) => Promise<number | undefined>;
