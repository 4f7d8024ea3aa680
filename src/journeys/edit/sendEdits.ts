import {ServiceError} from '@/api/answerOf';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {inOrder, type Change} from '../data/changes';
import {UnsentError} from '../data/UnsentError';
import type {EditedJourney} from './edits';
import {heldEdits, type WaitingEdit} from './heldEdits';

/** A journey as the service last told it, and how to ask. */
export type JourneyRecord = EditedJourney & {
  /** Of the journey and its author: nobody else sees or sends their edits. */
  key: string;
  isAuthorHere: () => boolean;
  /** Absent when the app doesn't hold it. */
  read: () => Journey | undefined;
  change: (change: Change) => void;
  /** Asks the service. Rejects when there is no answer. */
  refresh: () => Promise<Journey>;
};

/** In ms. While the service itself fails, the pauses double: its maintenance may take hours. */
const SHORTEST_PAUSE = 5000;
const LONGEST_PAUSE = 300_000;

const busy = new Set<string>();
/** Journeys of which the service may hold something else than we think. */
const unsure = new Set<string>();
const timers = new Map<string, ReturnType<typeof setTimeout>>();
/** Since when the service itself has failed over a journey. */
const failingSince = new Map<string, number>();

/** Sends what waits, one after the other. What fails for now goes out again by itself. */
export async function sendEdits(record: JourneyRecord) {
  const {key} = record;
  if (busy.has(key)) return;
  busy.add(key);
  clearTimeout(timers.get(key));
  /** The service has failed over them, and they let the others pass. */
  const passed = new Set<WaitingEdit>();
  const next = () => heldEdits.waiting(key).find((one) => !passed.has(one));
  while (next() || unsure.has(key)) {
    if (!record.isAuthorHere() || !(await sendNext(record, passed, next()))) break;
  }
  busy.delete(key);
  if (heldEdits.waiting(key).length || unsure.has(key)) {
    timers.set(
      key,
      setTimeout(() => void sendEdits(record), choosePause(key)),
    );
  } else failingSince.delete(key);
}

/** As long as the service has failed by now. */
const choosePause = (key: string) => {
  const now = Date.now();
  return Math.min(Math.max(now - (failingSince.get(key) ?? now), SHORTEST_PAUSE), LONGEST_PAUSE);
};

/** After something outside the order has failed: the service may have done it all the same. */
export const readAgain = (record: JourneyRecord) => {
  unsure.add(record.key);
  return sendEdits(record);
};

/** Whether the service was heard. */
async function sendNext(record: JourneyRecord, passed: Set<WaitingEdit>, one?: WaitingEdit) {
  const {key} = record;
  // No answer doesn't mean not done: what goes out next has to know.
  const held = unsure.delete(key) ? undefined : record.read();
  let isSent = false;
  try {
    const journey = held ?? (await record.refresh());
    if (!one) return true;
    isSent = true;
    const answered = await one.send(journey);
    // Both in one go, or the old state would flash up.
    record.change(inOrder(answered, one.show));
    heldEdits.settle(key, one);
    one.tell();
    return true;
  } catch (failure) {
    unsure.add(key);
    const {status, isFinal} = failure instanceof ServiceError ? failure : {};
    // What was moved elsewhere is found with the journey of now.
    if (held && status === 404) return true;
    if (isFinal) {
      if (one) refuse(key, one, failure);
      // The journey itself is gone: there is nothing to be sure of.
      else unsure.delete(key);
      return true;
    }
    if (!status) failingSince.delete(key);
    else if (!failingSince.has(key)) failingSince.set(key, Date.now());
    if (one && isSent && status) {
      passed.add(one);
      giveUp(key, one, failure);
      return true;
    }
    // It can't even tell the journey, and no edit has a part in that.
    heldEdits.waiting(key).forEach((waiting) => giveUp(key, waiting, failure));
    return false;
  }
}

const refuse = (key: string, one: WaitingEdit, failure: unknown) => {
  if (one.edit) heldEdits.refuse(key, one);
  else heldEdits.drop(key, one);
  one.tell(failure, true);
};

/** For now: only what is sent once won't be sent again. */
const giveUp = (key: string, one: WaitingEdit, failure: unknown) => {
  if (!one.edit) heldEdits.drop(key, one);
  one.tell(one.edit ? new UnsentError(failure) : failure);
};
