import {useEffect, type ComponentType} from 'react';
import {reset} from '@/core/appActions';
import {log} from '@/core/log';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useSubscribe} from '@/core/store/pubSub';
import {useHasIdToken, useUserId} from '@/core/useAuth';
import {useTellFailure} from './data/useChange';
import {heldEdits} from './edit/heldEdits';
import {resumeEdits, toEditsKey} from './edit/journeyEdits';
import {takeOverEdits} from './edit/storedEdits';
import {useJourneyRecord} from './edit/useJourneyRecord';

/** Sends the edits that were still unsent when the app closed, whichever screen is open now. */
export function UnsentEdits() {
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  const isOffline = useIsOffline();
  const openRecord = useJourneyRecord();
  const tellRefusal = useTellFailure('Failed to update journey');

  useEffect(() => {
    if (!hasIdToken || isOffline) return undefined;
    const leaving = new AbortController();
    takeOverEdits(
      toEditsKey('', userId),
      (journeyId, edits) => resumeEdits(openRecord(journeyId), edits, tellRefusal),
      leaving.signal,
    ).catch((failure) => {
      if (!leaving.signal.aborted) log.error('Unsent edits could not be taken over', failure);
    });
    return () => leaving.abort();
  }, [userId, hasIdToken, isOffline, openRecord, tellRefusal]);

  useSubscribe(reset, heldEdits.forgetAll, []);
  return null;
}

declare module '@/core/navigation/screenTable' {
  interface Parts {
    unsentEdits: ComponentType;
  }
}
