import {useMemo} from 'react';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {useUserId} from '@/core/useAuth';
import {noChange, type Change} from '../../data/changes';
import {toSendableEdit, type Edit, type SendableEdit} from './edits';
import {pendingEdits, usePendingEdits, type PendingEdit, type WaitingEdit} from './pendingEdits';
import {refetchRecord, sendEdits, type JourneyRecord} from './sendEdits';

// How an author's changes are shown, stored and sent, also without a connection.
//
// The "saved journey" is the journey as the service last returned it, in the request cache. A
// `JourneyRecord` reads and changes it. The "edits" are the author's changes that the service
// hasn't confirmed yet. They are kept apart from the saved journey. A page shows the saved journey
// with the edits applied to it, in edit mode and outside of it:
//
//     const {journey: savedJourney} = useGetJourneyByPermalink(permalink);
//     const journey = useEditedJourney(savedJourney);
//
// The page changes the journey with the hooks of `edit/`, such as `useUpdateJourneyActivity`. A
// change is visible at once. It is sent after all earlier ones, and retried if no response comes:
//
//     const {value, onChangeText, onBlur} = useUnsavedText(activity.description, (description) =>
//       updateJourneyActivity({activityId, params: {description}}));
//
// Until the service has the edit, it is also stored on the phone, as plain data (`edits.ts`): the
// system may kill the app in the background, and browsers reload. After the next start,
// `UnsentEdits` sends the stored edits, even if the journey isn't open. Refused edits aren't
// stored: their author has seen an error.
//
// The page calls `useEditSession`, which keeps refused edits visible until edit mode ends.
//
// Adding, moving and deleting stops isn't retried: `useCreateJourneyDestination` and similar hooks
// fail if no response comes. So the stops editor awaits each change before it sends the next one.
// `planMoves` calculates the moves, and `refresh` of `useJourneyRecord` fetches the new totals at
// the end.

export const toEditsKey = (journeyId?: string, userId?: string) => `${userId}/${journeyId}`;

/** The journey with all edits applied that the service hasn't confirmed yet. */
export function useEditedJourney<MaybeJourney extends Journey | undefined>(saved: MaybeJourney) {
  const edits = usePendingEdits(toEditsKey(saved?.id, useUserId()));
  return useMemo(
    () => saved && (edits.reduce<Journey>((shown, {show}) => show(shown), saved) as MaybeJourney),
    [saved, edits],
  );
}

/**
 * Shows the edit at once and sends it after all earlier ones. Rejects if the service refuses it.
 * Also rejects if no response comes, but then the edit is retried automatically.
 */
export const edit = (record: JourneyRecord, newEdit: Edit) =>
  enqueue(record, {...toSendableEdit(newEdit, record), edit: newEdit});

/** Sends the edits that were left when the app closed. Calls `report` for each refused one. */
export function resumeEdits(
  record: JourneyRecord,
  edits: readonly Edit[],
  report: (refusal: unknown) => void,
) {
  const toWaitingEdit = (newEdit: Edit): WaitingEdit => ({
    ...toSendableEdit(newEdit, record),
    edit: newEdit,
    state: 'waiting',
    report: (failure, isRefused) => isRefused && report(failure),
  });
  pendingEdits.prepend(record.key, edits.map(toWaitingEdit));
  // The service may already have the first edit: fetch the journey before sending.
  void refetchRecord(record);
}

/** Sends a change after all earlier edits, without storing or retrying it. Rejects if it fails. */
export const sendAfterEdits = (record: JourneyRecord, send: SendableEdit['send']) =>
  enqueue(record, {target: 'whole journey', show: noChange, send});

/**
 * Sends a slow change, such as a photo, in parallel to the other edits. If it fails, its optimistic
 * update is removed.
 */
export async function sendInParallel(
  record: JourneyRecord,
  {send, ...shown}: Pick<SendableEdit, 'target' | 'show'> & {send: () => Promise<Change>},
) {
  const pendingEdit: PendingEdit = {...shown, state: 'parallel'};
  pendingEdits.add(record.key, pendingEdit);
  try {
    record.change(await send());
  } catch (failure) {
    void refetchRecord(record);
    throw failure;
  } finally {
    pendingEdits.remove(record.key, pendingEdit);
  }
}

const enqueue = (record: JourneyRecord, newEdit: SendableEdit & Pick<WaitingEdit, 'edit'>) =>
  new Promise<void>((resolve, reject) => {
    const report = (failure?: unknown) => (failure ? reject(failure as Error) : resolve());
    pendingEdits.add(record.key, {...newEdit, state: 'waiting', report});
    void sendEdits(record);
  });
