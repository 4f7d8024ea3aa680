import {useLayoutEffect, useRef} from 'react';
import {View} from 'react-native';
import {wantsCalm} from '@/platform/shell/wantsCalm';
import type {ArrivingViewProps} from './arrivingViewProps';

/** Uses the browser's own animations, so that the first screen needn't wait for Reanimated. */
export function ArrivingView({from = 'nowhere', leaves = false, ...rest}: ArrivingViewProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const node = view.current as unknown as HTMLElement;
    const away = ways[wantsCalm() ? 'nowhere' : from];
    node.animate([away, {}], timing);
    return () => {
      if (leaves) seeOff(node, away);
    };
    // oxlint-disable-next-line react/exhaustive-deps -- it comes once
  }, []);
  return <View ref={view} {...rest} />;
}

const timing = {duration: 200, easing: 'ease-out'};

const ways = {
  edge: {translate: '0 100%'},
  below: {opacity: 0, translate: '0 25px'},
  above: {opacity: 0, translate: '0 -25px'},
  nowhere: {opacity: 0},
} satisfies Record<string, Keyframe>;

/** Plays the exit animation. React is about to remove the node, so it is put back for a moment. */
const seeOff = (node: HTMLElement, away: Keyframe) => {
  const {parentElement: parent, offsetTop, offsetLeft, offsetWidth, offsetHeight} = node;
  const place = {
    position: 'absolute',
    inset: `${offsetTop}px auto auto ${offsetLeft}px`,
    width: `${offsetWidth}px`,
    height: `${offsetHeight}px`,
  };
  queueMicrotask(() => {
    if (!parent?.isConnected || node.isConnected) return;
    node.inert = true;
    // Absolute position, so that the node doesn't push away the view that replaces it.
    Object.assign(node.style, place);
    parent.append(node);
    node.animate([{}, away], timing).onfinish = () => node.remove();
  });
};
