import {sharing} from '@/platform/share';
import {toast, type ToastOptions} from './toast';

/** Copies a text, then shows `message` or an error in a toast. `message` is text, not an id. */
export const copyText = (text: string, message?: string, position?: ToastOptions['position']) =>
  sharing.copy(text).then(
    () => toast.show({text1: message, position}),
    () => toast.show({type: 'TarvioToastType', text1: 'error.general', position}),
  );
