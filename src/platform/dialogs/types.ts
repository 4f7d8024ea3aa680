import type {AlertButton, AlertOptions} from 'react-native';
import type {Stop} from '../stop';

/**
 * At most three buttons: Android shows no more. Gives what takes it away unanswered, but only in
 * browsers: phones leave it where it is.
 */
export type Alert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: Pick<AlertOptions, 'cancelable' | 'onDismiss'>,
) => Stop;
/**
 * A sheet with at most two entries. Gives the index of the chosen one, or undefined when the
 * traveller backed out.
 */
export type Choose = (
  entries: string[],
  texts?: {title?: string; message?: string; cancel?: string},
) => Promise<number | undefined>;
