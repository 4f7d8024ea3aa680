import {useMemo} from 'react';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {useUserId} from '@/core/useAuth';
import {keepJourney, type Change} from '../data/changes';
import {toEffect, type Edit, type Effect} from './edits';
import {heldEdits, useHeldEdits, type HeldEdit, type WaitingEdit} from './heldEdits';
import {readAgain, sendEdits, type JourneyRecord} from './sendEdits';

// How an author's changes are kept until the service has them.
//
// The journey as the service last told it (the record, in the request cache) and what its author has
// changed since (the edits, here) stay apart. A page shows the one with the others on top, whether in
// edit mode or not:
//
//     const {journey: record} = useGetJourneyByPermalink(permalink);
//     const journey = useEditedJourney(record);
//
// It changes the journey with the hooks of `data/`, such as `useUpdateJourneyActivity`. The change is
// seen at once, goes out when all before it have, and again when no answer came:
//
//     const {value, onChangeText, onBlur} = useUnsavedText(activity.description, (description) =>
//       updateJourneyActivity({activityId, params: {description}}));
//
// Until then it is also stored, as the plain data of `edits.ts`: phones end apps in the background,
// and browsers reload. `UnsentEdits` sends what was left after the next start, whether the journey is
// open or not. What was refused is not stored: its author has been told.
//
// While a page is in edit mode it calls `useEditing`: what the service refuses stays to be seen until
// then. Several changes in a row, as the stops editor sends them, are awaited one by one:
// `useCreateJourneyDestination` and its like fail for good when no answer comes. `planMoves` tells the
// order, and `refresh` of `useJourneyRecord` brings the new totals in the end.

export const toEditsKey = (journeyId?: string, userId?: string) => `${userId}/${journeyId}`;

/** What the service told us, and on top of it what we have still to tell the service. */
export function useEditedJourney<Held extends Journey | undefined>(record: Held) {
  const edits = useHeldEdits(toEditsKey(record?.id, useUserId()));
  return useMemo(
    () => record && (edits.reduce<Journey>((shown, {show}) => show(shown), record) as Held),
    [record, edits],
  );
}

/**
 * Shows it at once, and sends it when the service knows all earlier edits. Rejects when the service
 * refuses it, and also when no answer comes: then it will be sent again.
 */
export const edit = (record: JourneyRecord, one: Edit) =>
  wait(record, {...toEffect(one, record), edit: one});

/** Goes on with what was waiting when the app ended. `tell` hears what the service refuses of it. */
export function resumeEdits(
  record: JourneyRecord,
  edits: readonly Edit[],
  tell: (refusal: unknown) => void,
) {
  const toWaiting = (one: Edit): WaitingEdit => ({
    ...toEffect(one, record),
    edit: one,
    state: 'waiting',
    tell: (failure, isRefused) => isRefused && tell(failure),
  });
  heldEdits.addBefore(record.key, edits.map(toWaiting));
  // The first of them may have been on its way.
  void readAgain(record);
}

/** For what its caller wants to see done or failed. Comes after all earlier edits, too. */
export const sendInTurn = (record: JourneyRecord, send: Effect['send']) =>
  wait(record, {about: 'the whole', show: keepJourney, send});

/** For what takes long and has no place in the order, such as photos. What it shows disappears when it fails. */
export async function editApart(
  record: JourneyRecord,
  {send, ...shown}: Pick<Effect, 'about' | 'show'> & {send: () => Promise<Change>},
) {
  const held: HeldEdit = {...shown, state: 'sent apart'};
  heldEdits.add(record.key, held);
  try {
    record.change(await send());
  } catch (failure) {
    void readAgain(record);
    throw failure;
  } finally {
    heldEdits.drop(record.key, held);
  }
}

const wait = (record: JourneyRecord, one: Effect & Pick<WaitingEdit, 'edit'>) =>
  new Promise<void>((resolve, reject) => {
    const tell = (failure?: unknown) => (failure ? reject(failure as Error) : resolve());
    heldEdits.add(record.key, {...one, state: 'waiting', tell});
    void sendEdits(record);
  });
