import {log} from '@/core/log';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useUserId} from '@/core/useAuth';
import {useConfirm} from '@/ui/useConfirm';
import {toEditsKey} from './edit/queue/journeyEdits';
import {hasUnsentEdits} from './edit/queue/storedEdits';

/** Asks before a logout that would delete unsent edits. Otherwise, calls `logOut` at once. */
export function useConfirmLogout() {
  const userId = useUserId();
  const confirm = useConfirm();
  return useStableCallback(async (logOut: () => void) => {
    const hasUnsent = await hasUnsentEdits(toEditsKey('', userId)).catch((failure) =>
      log.error('Unsent edits could not be read', failure),
    );
    if (!hasUnsent) return logOut();
    confirm('journeys.unsent.logoutMessage', {button: 'app.main-menu.logout', onConfirm: logOut});
  });
}
