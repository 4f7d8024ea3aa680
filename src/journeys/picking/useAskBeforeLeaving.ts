import {useEffect, useRef} from 'react';
import {
  useIsFocused,
  useNavigation,
  usePreventRemove,
  type NavigationAction,
} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {usePageGuard} from '@/platform/pageGuard';
import type {Stop} from '@/platform/stop';
import {useConfirm} from '../data/useConfirm';

type Options = {
  /** Whether there are unsaved changes. */
  isNeeded: boolean;
  /** Set while something is open on the screen: going back only closes that, without asking. */
  closeFirst?: () => void;
  onStay?: () => void;
  onLeave?: () => void;
};

/**
 * Asks before the user loses unsaved changes by going back, with a button, a gesture or the
 * browser. Screens on top of this one can still remove it without a question.
 */
export function useAskBeforeLeaving({isNeeded, closeFirst, onStay, onLeave}: Options) {
  const navigation = useNavigation();
  const confirm = useConfirm();
  const isFocused = useIsFocused();
  const takeBack = useRef<Stop>(undefined);
  usePageGuard(isNeeded);
  // Close the alert if the changes were saved or the screen has lost focus. Works only in browsers.
  useEffect(() => () => takeBack.current?.(), [isNeeded, isFocused]);

  // On phones, an alert can't be closed by code. If the user confirms it too late, nothing happens.
  const leave = useStableCallback((action: NavigationAction) => {
    if (!isNeeded || !navigation.isFocused()) return;
    onLeave?.();
    navigation.dispatch(action);
  });
  usePreventRemove((isNeeded || !!closeFirst) && isFocused, ({data: {action}}) => {
    if (closeFirst) return closeFirst();
    // In browsers, the user can go back again while the alert is open. Replace the old one.
    takeBack.current?.();
    takeBack.current = confirm('journeys.create.closeConfirmMessage', {
      button: 'general.button.close',
      onConfirm: () => leave(action),
      onCancel: onStay,
    });
  });
}
