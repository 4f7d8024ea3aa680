import {useLayoutEffect, useRef} from 'react';
import {View} from 'react-native';
import {wantsCalm} from '@/platform/shell/wantsCalm';
import type {ArrivingViewProps} from './arrivingViewProps';

/** Browsers move it by themselves: the first screen has such views, and needn't wait for the animation library. */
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

/** React is about to take it out. It returns to its place for a moment, to be seen leaving. */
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
    // What comes in its stead doesn't make room for it.
    Object.assign(node.style, place);
    parent.append(node);
    node.animate([{}, away], timing).onfinish = () => node.remove();
  });
};
