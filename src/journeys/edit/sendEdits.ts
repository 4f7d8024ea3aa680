import {ServiceError} from '@/api/answerOf';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {inOrder, type Change} from '../data/changes';
import {UnsentError} from '../data/UnsentError';
import type {EditedJourney} from './edits';
import {heldEdits, type WaitingEdit} from './heldEdits';

/** Access to a journey as the service last returned it. */
export type JourneyRecord = EditedJourney & {
  /** Contains the author's id, so that other users of the phone don't see or send their edits. */
  key: string;
  isAuthorHere: () => boolean;
  /** Returns undefined if the journey isn't in the cache. */
  read: () => Journey | undefined;
  change: (change: Change) => void;
  /** Fetches the journey again. Rejects if that fails. */
  refresh: () => Promise<Journey>;
};

/** Time between retries, in ms. It doubles after server errors: maintenance may take hours. */
const SHORTEST_PAUSE = 5000;
const LONGEST_PAUSE = 300_000;

const busy = new Set<string>();
/** Journeys whose record may be outdated. It is fetched again before the next edit is sent. */
const unsure = new Set<string>();
const timers = new Map<string, ReturnType<typeof setTimeout>>();
/** The time of the first of several server errors in a row, by journey. */
const failingSince = new Map<string, number>();

/** Sends the waiting edits one after the other. Retries after a pause if that fails. */
export async function sendEdits(record: JourneyRecord) {
  const {key} = record;
  if (busy.has(key)) return;
  busy.add(key);
  clearTimeout(timers.get(key));
  /** Edits that have caused a server error. They are skipped now, so that others can be sent. */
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

/** Waits for as long as the service has been failing, which doubles the pause each time. */
const choosePause = (key: string) => {
  const now = Date.now();
  return Math.min(Math.max(now - (failingSince.get(key) ?? now), SHORTEST_PAUSE), LONGEST_PAUSE);
};

/** Fetches the record again, for example after a failed request that may have changed it anyway. */
export const readAgain = (record: JourneyRecord) => {
  unsure.add(record.key);
  return sendEdits(record);
};

/** Resolves with false if the service doesn't work at the moment. Then the queue has to pause. */
async function sendNext(record: JourneyRecord, passed: Set<WaitingEdit>, one?: WaitingEdit) {
  const {key} = record;
  // After a request without a response, the record may be outdated: fetch it before sending.
  const held = unsure.delete(key) ? undefined : record.read();
  let isSent = false;
  try {
    const journey = held ?? (await record.refresh());
    if (!one) return true;
    isSent = true;
    const answered = await one.send(journey);
    // Apply response and edit in one update, or the old text would show for a moment.
    record.change(inOrder(answered, one.show));
    heldEdits.settle(key, one);
    one.tell();
    return true;
  } catch (failure) {
    unsure.add(key);
    const {status, isFinal} = failure instanceof ServiceError ? failure : {};
    // The activity may have been moved on another device: try again with the latest record.
    if (held && status === 404) return true;
    if (isFinal) {
      if (one) refuse(key, one, failure);
      // The journey itself doesn't exist any more, so there is nothing left to fetch.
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
    // No response, or the journey can't be fetched. This affects all waiting edits.
    heldEdits.waiting(key).forEach((waiting) => giveUp(key, waiting, failure));
    return false;
  }
}

const refuse = (key: string, one: WaitingEdit, failure: unknown) => {
  if (one.edit) heldEdits.refuse(key, one);
  else heldEdits.drop(key, one);
  one.tell(failure, true);
};

/** Reports a temporary failure. Drops changes that aren't stored and retried. */
const giveUp = (key: string, one: WaitingEdit, failure: unknown) => {
  if (!one.edit) heldEdits.drop(key, one);
  one.tell(one.edit ? new UnsentError(failure) : failure);
};
