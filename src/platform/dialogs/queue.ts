import type {AlertButton} from 'react-native';

export type Dialog = {
  title: string;
  message?: string;
  buttons: AlertButton[];
  /** Absent: only a button closes the dialog. */
  onDismiss?: () => void;
  /** Stands at the lower edge, not in the middle. */
  isSheet?: boolean;
};

let waiting: Dialog[] = [];
const listeners = new Set<() => void>();

/** One dialog shows at a time, the others wait their turn. */
export const queue = {
  first: (): Dialog | undefined => waiting[0],
  /** Gives what takes it out again, if it is still there. */
  add: (dialog: Dialog) => {
    update([...waiting, dialog]);
    return () => update(waiting.filter((one) => one !== dialog));
  },
  removeFirst: () => update(waiting.slice(1)),
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

function update(next: Dialog[]) {
  waiting = next;
  listeners.forEach((listener) => listener());
}
