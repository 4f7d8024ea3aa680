import type {AlertButton, AlertOptions} from 'react-native';

/** At most three buttons: Android shows no more. */
export type Alert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: Pick<AlertOptions, 'cancelable' | 'onDismiss'>,
) => void;
/**
 * A sheet with at most two entries. Gives the index of the chosen one, or undefined when the
 * traveller backed out.
 */
export type Choose = (
  entries: string[],
  texts?: {title?: string; message?: string; cancel?: string},
) => Promise<number | undefined>;
