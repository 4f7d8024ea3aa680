import {useMemo, type ReactNode} from 'react';
import {PanResponder} from 'react-native';
import {ArrivingView} from './ArrivingView';

type Props = {isAtBottom: boolean; onSwipe: () => void; children: ReactNode};

/** Animates a toast in from the top or the bottom of the screen. A swipe dismisses the toast. */
export function FlyingToast({isAtBottom, onSwipe, children}: Props) {
  const swipe = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponder: (_, {dy}) => Math.abs(dy) > 10,
        onPanResponderGrant: onSwipe,
      }),
    [onSwipe],
  );
  return (
    <ArrivingView from={isAtBottom ? 'below' : 'above'} leaves {...swipe.panHandlers}>
      {children}
    </ArrivingView>
  );
}
