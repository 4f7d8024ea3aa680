import type {AlertButton} from 'react-native';

export type Dialog = {
  title: string;
  message?: string;
  buttons: AlertButton[];
  /** Absent: only a button closes the dialog. */
  onDismiss?: () => void;
  /** Shows the dialog at the bottom of the screen instead of in the middle. */
  isSheet?: boolean;
};

let dialogs: Dialog[] = [];
const listeners = new Set<() => void>();

/** One dialog shows at a time, the others wait their turn. */
export const queue = {
  first: (): Dialog | undefined => dialogs[0],
  /** Returns a function that removes the dialog again. */
  add: (dialog: Dialog) => {
    update([...dialogs, dialog]);
    return () => update(dialogs.filter((other) => other !== dialog));
  },
  removeFirst: () => update(dialogs.slice(1)),
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

function update(next: Dialog[]) {
  dialogs = next;
  listeners.forEach((listener) => listener());
}
