import {useMemo, type ReactNode} from 'react';
import {PanResponder} from 'react-native';
import {EnteringView} from './EnteringView';

type Props = {isAtBottom: boolean; onSwipe: () => void; children: ReactNode};

/** Animates a toast in from the top or the bottom of the screen. A swipe dismisses the toast. */
export function AnimatedToast({isAtBottom, onSwipe, children}: Props) {
  const swipe = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponder: (_, {dy}) => Math.abs(dy) > 10,
        onPanResponderGrant: onSwipe,
      }),
    [onSwipe],
  );
  return (
    <EnteringView from={isAtBottom ? 'below' : 'above'} animatesExit {...swipe.panHandlers}>
      {children}
    </EnteringView>
  );
}
