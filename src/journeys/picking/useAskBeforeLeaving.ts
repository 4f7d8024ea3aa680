import {useEffect, useRef} from 'react';
import {
  useIsFocused,
  useNavigation,
  usePreventRemove,
  type NavigationAction,
} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useConfirmBeforeUnload} from '@/platform/confirmBeforeUnload';
import type {Unsubscribe} from '@/platform/unsubscribe';
import {useConfirm} from '@/ui/useConfirm';

type Options = {
  /** Whether there are unsaved changes. */
  hasUnsavedChanges: boolean;
  /** Set while something is open on the screen: going back only closes that, without asking. */
  closeFirst?: () => void;
  onStay?: () => void;
  onLeave?: () => void;
};

/**
 * Asks before the user loses unsaved changes by going back, with a button, a gesture or the
 * browser. Screens on top of this one can still remove it without a question.
 */
export function useAskBeforeLeaving({hasUnsavedChanges, closeFirst, onStay, onLeave}: Options) {
  const navigation = useNavigation();
  const confirm = useConfirm();
  const isFocused = useIsFocused();
  const closeAlert = useRef<Unsubscribe>(undefined);
  useConfirmBeforeUnload(hasUnsavedChanges);
  // Close the alert if the changes were saved or the screen has lost focus. Works only in browsers.
  useEffect(() => () => closeAlert.current?.(), [hasUnsavedChanges, isFocused]);

  // On phones, an alert can't be closed by code. If the user confirms it too late, nothing happens.
  const leave = useStableCallback((action: NavigationAction) => {
    if (!hasUnsavedChanges || !navigation.isFocused()) return;
    onLeave?.();
    navigation.dispatch(action);
  });
  usePreventRemove((hasUnsavedChanges || !!closeFirst) && isFocused, ({data: {action}}) => {
    if (closeFirst) return closeFirst();
    // In browsers, the user can go back again while the alert is open. Replace the old one.
    closeAlert.current?.();
    closeAlert.current = confirm('journeys.create.closeConfirmMessage', {
      button: 'general.button.close',
      onConfirm: () => leave(action),
      onCancel: onStay,
    });
  });
}
