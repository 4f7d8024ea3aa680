import {create} from 'zustand';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import type {Change} from '../data/changes';

/** One thing that the author has changed. */
export type Edit = {
  /** Such as "text of 7". A later edit about the same replaces one that was refused. */
  about: string;
  /** What this phone shows from now on. */
  show: Change;
  /** Tells the service, which holds `journey` by then, and gives what its answer changes. */
  send: (journey: Journey) => Promise<Change>;
};

export type HeldEdit = Pick<Edit, 'about' | 'show'> & {
  /** Waiting ones go out one after the other. */
  state: 'waiting' | 'refused' | 'sent apart';
};
export type WaitingEdit = HeldEdit &
  Edit & {
    state: 'waiting';
    /** Is dropped when no answer comes. */
    isSentOnce: boolean;
    /** How often the service itself has failed over it. */
    failures: number;
    /** Only the first call counts. */
    tell: (failure?: unknown) => void;
  };

type Edits = readonly (HeldEdit | WaitingEdit)[];
const none: Edits = [];

/** What the service has not confirmed, by journey and author. It outlives the screens. */
const useEdits = create<Record<string, Edits | undefined>>(() => ({}));

export const useHeldEdits = (key: string) => useEdits((all) => all[key]) ?? none;

const change = (key: string, by: (edits: Edits) => Edits) =>
  useEdits.setState((all) => ({[key]: by(all[key] ?? none)}));

export const heldEdits = {
  add: (key: string, one: HeldEdit | WaitingEdit) => change(key, (edits) => [...edits, one]),

  waiting: (key: string) => (useEdits.getState()[key] ?? none).filter(isWaiting),

  /** Takes it away, and what was refused about the same. */
  settle: (key: string, one: HeldEdit) =>
    change(key, (edits) =>
      edits.filter(
        (held) => held !== one && (held.state !== 'refused' || held.about !== one.about),
      ),
    ),

  /** It stays to be seen: its author may be looking at it. */
  refuse: (key: string, one: HeldEdit) =>
    change(key, (edits) => edits.map((held) => (held === one ? {...one, state: 'refused'} : held))),

  forgetRefused: (key: string) =>
    change(key, (edits) => edits.filter(({state}) => state !== 'refused')),
};

const isWaiting = (held: HeldEdit | WaitingEdit): held is WaitingEdit => held.state === 'waiting';
