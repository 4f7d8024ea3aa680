import {useEffect} from 'react';
import {reset} from '@/core/appActions';
import {log} from '@/core/log';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useSubscribe} from '@/core/store/pubSub';
import {useHasIdToken, useUserId} from '@/core/useAuth';
import {useShowFailure} from './edit/useMutation';
import {pendingEdits} from './edit/queue/pendingEdits';
import {resumeEdits, toEditsKey} from './edit/queue/journeyEdits';
import {takeOverEdits} from './edit/queue/storedEdits';
import {useJourneyRecord} from './edit/queue/useJourneyRecord';

/** Sends the edits that were still unsent when the app closed, whichever screen is open now. */
export function UnsentEdits() {
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  const isOffline = useIsOffline();
  const openRecord = useJourneyRecord();
  const showRefusal = useShowFailure('Failed to update journey');

  useEffect(() => {
    if (!hasIdToken || isOffline) return undefined;
    const abortController = new AbortController();
    takeOverEdits(
      toEditsKey('', userId),
      (journeyId, edits) => resumeEdits(openRecord(journeyId), edits, showRefusal),
      abortController.signal,
    ).catch((failure) => {
      if (!abortController.signal.aborted)
        log.error('Unsent edits could not be taken over', failure);
    });
    return () => abortController.abort();
  }, [userId, hasIdToken, isOffline, openRecord, showRefusal]);

  useSubscribe(reset, pendingEdits.clear, []);
  return null;
}
