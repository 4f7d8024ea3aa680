import {sharing} from '@/platform/share';
import {toast, type ToastOptions} from './toast';

/** Copies, and tells whether it worked. The message is a finished text. */
export const copyText = (text: string, message?: string, position?: ToastOptions['position']) =>
  sharing.copy(text).then(
    () => toast.show({text1: message, position}),
    () => toast.show({type: 'TarvioToastType', text1: 'error.general', position}),
  );
