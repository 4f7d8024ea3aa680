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
  /** Something would be lost. */
  isNeeded: boolean;
  /** Something lies open on the screen: the first way back leads out of that, without a question. */
  closeFirst?: () => void;
  onStay?: () => void;
  onLeave?: () => void;
};

/**
 * Asks before a journey in the making is given up, whichever way the traveller goes back. Screens
 * that lie above this one may take it away without a question.
 */
export function useAskBeforeLeaving({isNeeded, closeFirst, onStay, onLeave}: Options) {
  const navigation = useNavigation();
  const confirm = useConfirm();
  const isFocused = useIsFocused();
  const takeBack = useRef<Stop>(undefined);
  usePageGuard(isNeeded);
  // The question goes with what it is about, be it saved or gone.
  useEffect(() => () => takeBack.current?.(), [isNeeded, isFocused]);

  // A phone leaves the question where it is: who answers it late stays where they are.
  const leave = useStableCallback((action: NavigationAction) => {
    if (!isNeeded || !navigation.isFocused()) return;
    onLeave?.();
    navigation.dispatch(action);
  });
  usePreventRemove((isNeeded || !!closeFirst) && isFocused, ({data: {action}}) => {
    if (closeFirst) return closeFirst();
    // Browsers can go back once more while it stands there.
    takeBack.current?.();
    takeBack.current = confirm('journeys.create.closeConfirmMessage', {
      button: 'general.button.close',
      onConfirm: () => leave(action),
      onCancel: onStay,
    });
  });
}
