import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {ServiceError} from '../data/answerOf';
import {inOrder, type Change} from '../data/changes';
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

const AGAIN_AFTER_MS = 5000;
/** Then something is wrong with the edit, and those behind it have waited long enough. */
const MOST_FAILURES = 10;

const busy = new Set<string>();
/** Journeys of which the service may hold something else than we think. */
const unsure = new Set<string>();
const timers = new Map<string, ReturnType<typeof setTimeout>>();

/** Sends what waits, one after the other. Without an answer it tries again by itself. */
export async function sendEdits(record: JourneyRecord) {
  const {key} = record;
  if (busy.has(key)) return;
  busy.add(key);
  clearTimeout(timers.get(key));
  const isDone = () => !heldEdits.waiting(key).length && !unsure.has(key);
  while (!isDone() && record.isAuthorHere() && (await sendNext(record)));
  busy.delete(key);
  if (!isDone())
    timers.set(
      key,
      setTimeout(() => void sendEdits(record), AGAIN_AFTER_MS),
    );
}

/** After something outside the order has failed: the service may have done it all the same. */
export const readAgain = (record: JourneyRecord) => {
  unsure.add(record.key);
  void sendEdits(record);
};

/** Whether the service was heard. */
async function sendNext(record: JourneyRecord) {
  const {key} = record;
  const one = heldEdits.waiting(key).at(0);
  let isSent = false;
  try {
    // No answer doesn't mean not done: what goes out next has to know.
    const wasUnsure = unsure.delete(key);
    const journey = (!wasUnsure && record.read()) || (await record.refresh());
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
    // A service that can't even tell the journey is down, and the edit has no part in it.
    if (isSent && one && failure instanceof ServiceError) one.failures++;
    const isHeard = failure instanceof ServiceError && isRefusal(failure, one);
    if (!isHeard) heldEdits.waiting(key).forEach((waiting) => giveUp(key, waiting, failure));
    else if (one) refuse(key, one, failure);
    // The journey itself is gone: there is nothing to be sure of.
    else unsure.delete(key);
    return isHeard;
  }
}

const isRefusal = ({isFinal}: ServiceError, one?: WaitingEdit) =>
  isFinal || (!!one && one.failures >= MOST_FAILURES);

const refuse = (key: string, one: WaitingEdit, failure: unknown) => {
  if (one.edit) heldEdits.refuse(key, one);
  else heldEdits.settle(key, one);
  one.tell(failure, true);
};

/** For now: only what is sent once won't be sent again. */
const giveUp = (key: string, one: WaitingEdit, failure: unknown) => {
  if (!one.edit) heldEdits.settle(key, one);
  one.tell(failure);
};
