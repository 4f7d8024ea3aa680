import {create} from 'zustand';
import type {Edit, Effect} from './edits';
import {storeEdits} from './storedEdits';

export type HeldEdit = Pick<Effect, 'about' | 'show'> & {
  /** 'waiting' edits are sent one after the other; 'sent apart' ones are sent in parallel. */
  state: 'waiting' | 'refused' | 'sent apart';
};
export type WaitingEdit = HeldEdit &
  Effect & {
    state: 'waiting';
    /** Set for edits that are stored on the phone and retried until the service responds. */
    edit?: Edit;
    /** Reports success or a failure. After a refusal (`isRefused`), the edit isn't sent again. */
    tell: (failure?: unknown, isRefused?: boolean) => void;
  };

type Edits = readonly (HeldEdit | WaitingEdit)[];
const none: Edits = [];

/** Journeys that are being edited right now. */
const inHand = new Set<string>();

/** Edits that the service hasn't confirmed, by journey and author. They stay when screens close. */
const useEdits = create<Record<string, Edits | undefined>>(() => ({}));

export const useHeldEdits = (key: string) => useEdits((all) => all[key]) ?? none;

const change = (key: string, by: (edits: Edits) => Edits) => {
  useEdits.setState((all) => ({[key]: by(all[key] ?? none)}));
  store();
};

const store = () =>
  storeEdits(
    Object.keys(useEdits.getState()).flatMap((key) =>
      heldEdits.waiting(key).flatMap(({edit}) => (edit ? {key, edit} : [])),
    ),
  );

export const heldEdits = {
  add: (key: string, one: HeldEdit | WaitingEdit) => change(key, (edits) => [...edits, one]),

  /** Inserts edits that are older than all current ones. */
  addBefore: (key: string, older: readonly WaitingEdit[]) =>
    change(key, (edits) => [...older, ...edits]),

  waiting: (key: string) => (useEdits.getState()[key] ?? none).filter(isWaiting),

  /** Removes an edit that was saved, and earlier edits of the same thing, which it replaces. */
  settle: (key: string, one: HeldEdit) =>
    change(key, (edits) => {
      const place = edits.indexOf(one);
      return edits.filter(
        (held, index) => held !== one && (index > place || held.about !== one.about),
      );
    }),

  drop: (key: string, one: HeldEdit) =>
    change(key, (edits) => edits.filter((held) => held !== one)),

  /** In edit mode, a refused edit stays visible: its author may be looking at it. */
  refuse: (key: string, one: HeldEdit) =>
    inHand.has(key)
      ? change(key, (edits) =>
          edits.map((held) => (held === one ? {...one, state: 'refused'} : held)),
        )
      : heldEdits.drop(key, one),

  /** The journey is being edited until the returned function is called. */
  takeInHand: (key: string) => {
    inHand.add(key);
    return () => {
      inHand.delete(key);
      change(key, (edits) => edits.filter(({state}) => state !== 'refused'));
    };
  },

  forgetAll: () => {
    useEdits.setState({}, true);
    store();
  },
};

const isWaiting = (held: HeldEdit | WaitingEdit): held is WaitingEdit => held.state === 'waiting';
