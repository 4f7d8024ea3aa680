import {create} from 'zustand';
import type {Edit, SendableEdit} from './edits';
import {storeEdits} from './storedEdits';

export type PendingEdit = Pick<SendableEdit, 'target' | 'show'> & {
  /** 'waiting' edits are sent one after the other; 'parallel' ones at the same time. */
  state: 'waiting' | 'refused' | 'parallel';
};
export type WaitingEdit = PendingEdit &
  SendableEdit & {
    state: 'waiting';
    /** Set for edits that are stored on the phone and retried until the service responds. */
    edit?: Edit;
    /** Reports success or a failure. After a refusal (`isRefused`), the edit isn't sent again. */
    report: (failure?: unknown, isRefused?: boolean) => void;
  };

type Edits = readonly (PendingEdit | WaitingEdit)[];
const noEdits: Edits = [];

const journeysBeingEdited = new Set<string>();

/** Edits that the service hasn't confirmed, by journey and author. They stay when screens close. */
const usePendingEditsStore = create<Record<string, Edits | undefined>>(() => ({}));

export const usePendingEdits = (key: string) => usePendingEditsStore((all) => all[key]) ?? noEdits;

const updateEdits = (key: string, update: (edits: Edits) => Edits) => {
  usePendingEditsStore.setState((all) => ({[key]: update(all[key] ?? noEdits)}));
  storeWaitingEdits();
};

const storeWaitingEdits = () =>
  storeEdits(
    Object.keys(usePendingEditsStore.getState()).flatMap((key) =>
      pendingEdits.getWaiting(key).flatMap(({edit}) => (edit ? {key, edit} : [])),
    ),
  );

export const pendingEdits = {
  add: (key: string, edit: PendingEdit | WaitingEdit) =>
    updateEdits(key, (edits) => [...edits, edit]),

  /** Inserts edits that are older than all current ones. */
  prepend: (key: string, older: readonly WaitingEdit[]) =>
    updateEdits(key, (edits) => [...older, ...edits]),

  getWaiting: (key: string) => (usePendingEditsStore.getState()[key] ?? noEdits).filter(isWaiting),

  /** Removes an edit that was saved, and earlier edits of the same thing, which it replaces. */
  removeSaved: (key: string, edit: PendingEdit) =>
    updateEdits(key, (edits) => {
      const place = edits.indexOf(edit);
      return edits.filter(
        (other, index) => other !== edit && (index > place || other.target !== edit.target),
      );
    }),

  remove: (key: string, edit: PendingEdit) =>
    updateEdits(key, (edits) => edits.filter((other) => other !== edit)),

  /** In edit mode, a refused edit stays visible: its author may be looking at it. */
  handleRefusal: (key: string, edit: PendingEdit) =>
    journeysBeingEdited.has(key)
      ? updateEdits(key, (edits) =>
          edits.map((other) => (other === edit ? {...edit, state: 'refused'} : other)),
        )
      : pendingEdits.remove(key, edit),

  /** The journey is being edited until the returned function is called. */
  startEditing: (key: string) => {
    journeysBeingEdited.add(key);
    return () => {
      journeysBeingEdited.delete(key);
      updateEdits(key, (edits) => edits.filter(({state}) => state !== 'refused'));
    };
  },

  clear: () => {
    usePendingEditsStore.setState({}, true);
    storeWaitingEdits();
  },
};

const isWaiting = (edit: PendingEdit | WaitingEdit): edit is WaitingEdit =>
  edit.state === 'waiting';
