import {ServiceError} from '@/api/unwrapResponse';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {combineChanges, type Change} from '../../data/changes';
import {UnsentError} from './UnsentError';
import type {EditedJourney} from './edits';
import {pendingEdits, type WaitingEdit} from './pendingEdits';

/** Reads and changes a journey in the request cache, as the service last returned it. */
export type JourneyRecord = EditedJourney & {
  /** Contains the author's id, so that other users of the phone don't see or send their edits. */
  key: string;
  isAuthorSignedIn: () => boolean;
  /** Returns undefined if the journey isn't in the cache. */
  read: () => Journey | undefined;
  change: (change: Change) => void;
  /** Fetches the journey again. Rejects if that fails. */
  refresh: () => Promise<Journey>;
};

/** Time between retries, in ms. It doubles after server errors: maintenance may take hours. */
const SHORTEST_PAUSE = 5000;
const LONGEST_PAUSE = 300_000;

const journeysBeingSent = new Set<string>();
/** Journeys that may be outdated in the cache. They are fetched before the next edit is sent. */
const outdatedRecords = new Set<string>();
const retryTimers = new Map<string, ReturnType<typeof setTimeout>>();
/** The time of the first of several server errors in a row, by journey. */
const failingSince = new Map<string, number>();

/** Sends the waiting edits one after the other. Retries after a pause if that fails. */
export async function sendEdits(record: JourneyRecord) {
  const {key} = record;
  if (journeysBeingSent.has(key)) return;
  journeysBeingSent.add(key);
  clearTimeout(retryTimers.get(key));
  /** Edits that have caused a server error. They are skipped now, so that others can be sent. */
  const skippedEdits = new Set<WaitingEdit>();
  const next = () =>
    pendingEdits.getWaiting(key).find((waitingEdit) => !skippedEdits.has(waitingEdit));
  while (next() || outdatedRecords.has(key)) {
    if (!record.isAuthorSignedIn() || !(await sendNext(record, skippedEdits, next()))) break;
  }
  journeysBeingSent.delete(key);
  if (pendingEdits.getWaiting(key).length || outdatedRecords.has(key)) {
    retryTimers.set(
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

/** Fetches the journey again, for example after a failed request that may have changed it. */
export const refetchRecord = (record: JourneyRecord) => {
  outdatedRecords.add(record.key);
  return sendEdits(record);
};

/** Resolves with false if the service doesn't work at the moment. Then the queue has to pause. */
async function sendNext(
  record: JourneyRecord,
  skippedEdits: Set<WaitingEdit>,
  waitingEdit?: WaitingEdit,
) {
  const {key} = record;
  // After a request without a response, the journey may be outdated: fetch it before sending.
  const cachedJourney = outdatedRecords.delete(key) ? undefined : record.read();
  let isSent = false;
  try {
    const journey = cachedJourney ?? (await record.refresh());
    if (!waitingEdit) return true;
    isSent = true;
    const responseChange = await waitingEdit.send(journey);
    // Apply response and edit in one update, or the old text would show for a moment.
    record.change(combineChanges(responseChange, waitingEdit.show));
    pendingEdits.removeSaved(key, waitingEdit);
    waitingEdit.report();
    return true;
  } catch (failure) {
    outdatedRecords.add(key);
    const {status, isClientError} = failure instanceof ServiceError ? failure : {};
    // The activity may have been moved on another device: try again with the latest journey.
    if (cachedJourney && status === 404) return true;
    if (isClientError) {
      if (waitingEdit) handleRefusal(key, waitingEdit, failure);
      // The journey itself doesn't exist any more, so there is nothing left to fetch.
      else outdatedRecords.delete(key);
      return true;
    }
    if (!status) failingSince.delete(key);
    else if (!failingSince.has(key)) failingSince.set(key, Date.now());
    if (waitingEdit && isSent && status) {
      skippedEdits.add(waitingEdit);
      handleTemporaryFailure(key, waitingEdit, failure);
      return true;
    }
    // No response, or the journey can't be fetched. This affects all waiting edits.
    pendingEdits
      .getWaiting(key)
      .forEach((waiting) => handleTemporaryFailure(key, waiting, failure));
    return false;
  }
}

const handleRefusal = (key: string, waitingEdit: WaitingEdit, failure: unknown) => {
  if (waitingEdit.edit) pendingEdits.handleRefusal(key, waitingEdit);
  else pendingEdits.remove(key, waitingEdit);
  waitingEdit.report(failure, true);
};

/** Reports a temporary failure. Drops changes that aren't stored and retried. */
const handleTemporaryFailure = (key: string, waitingEdit: WaitingEdit, failure: unknown) => {
  if (!waitingEdit.edit) pendingEdits.remove(key, waitingEdit);
  waitingEdit.report(waitingEdit.edit ? new UnsentError(failure) : failure);
};
