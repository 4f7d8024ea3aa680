import {create} from 'zustand';
import type {Edit, Effect} from './edits';
import {storeEdits} from './storedEdits';

export type HeldEdit = Pick<Effect, 'about' | 'show'> & {
  /** Waiting ones go out one after the other. */
  state: 'waiting' | 'refused' | 'sent apart';
};
export type WaitingEdit = HeldEdit &
  Effect & {
    state: 'waiting';
    /** Outlives the app, and is sent until the service answers. What has none is dropped when no answer comes. */
    edit?: Edit;
    /** Of its failures, the last one is that the service refuses it. */
    tell: (failure?: unknown, isRefused?: boolean) => void;
  };

type Edits = readonly (HeldEdit | WaitingEdit)[];
const none: Edits = [];

/** Journeys that are being edited right now. */
const inHand = new Set<string>();

/** What the service has not confirmed, by journey and author. It outlives the screens. */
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

  /** Older than all that is here. */
  addBefore: (key: string, older: readonly WaitingEdit[]) =>
    change(key, (edits) => [...older, ...edits]),

  waiting: (key: string) => (useEdits.getState()[key] ?? none).filter(isWaiting),

  /** Takes it away, and with it what an earlier one about the same had still to say. */
  settle: (key: string, one: HeldEdit) =>
    change(key, (edits) => {
      const place = edits.indexOf(one);
      return edits.filter(
        (held, index) => held !== one && (index > place || held.about !== one.about),
      );
    }),

  drop: (key: string, one: HeldEdit) =>
    change(key, (edits) => edits.filter((held) => held !== one)),

  /** While its journey is being edited it stays to be seen: its author may be looking at it. */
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
