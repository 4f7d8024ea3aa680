import {useLayoutEffect, useRef} from 'react';
import {View} from 'react-native';
import {prefersReducedMotion} from '@/platform/shell/prefersReducedMotion';
import type {EnteringViewProps} from './enteringViewProps';

/** Uses the browser's own animations, so that the first screen needn't wait for Reanimated. */
export function EnteringView({from = 'nowhere', animatesExit = false, ...rest}: EnteringViewProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const node = view.current as unknown as HTMLElement;
    const hiddenKeyframe = hiddenKeyframes[prefersReducedMotion() ? 'nowhere' : from];
    node.animate([hiddenKeyframe, {}], timing);
    return () => {
      if (animatesExit) playExitAnimation(node, hiddenKeyframe);
    };
    // oxlint-disable-next-line react/exhaustive-deps -- it comes once
  }, []);
  return <View ref={view} {...rest} />;
}

const timing = {duration: 200, easing: 'ease-out'};

const hiddenKeyframes = {
  edge: {translate: '0 100%'},
  below: {opacity: 0, translate: '0 25px'},
  above: {opacity: 0, translate: '0 -25px'},
  nowhere: {opacity: 0},
} satisfies Record<string, Keyframe>;

/** Plays the exit animation. React is about to remove the node, so it is put back for a moment. */
const playExitAnimation = (node: HTMLElement, hiddenKeyframe: Keyframe) => {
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
    node.animate([{}, hiddenKeyframe], timing).onfinish = () => node.remove();
  });
};
