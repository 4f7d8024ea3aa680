import {useLayoutEffect, useRef} from 'react';
import {Pressable, type PressableProps, type View} from 'react-native';
import {wantsCalm} from '@/platform/shell/wantsCalm';

type Box = {x: number; y: number; width: number; height: number};

/** Changes of its place and size are seen to happen. */
export function AnimatedPressable(props: PressableProps) {
  const view = useRef<View>(null);
  const last = useRef<Box>(undefined);
  useLayoutEffect(() => {
    const node = view.current as unknown as HTMLElement;
    const {offsetWidth: width, offsetHeight: height} = node;
    // Where its middle is.
    const box = {x: node.offsetLeft + width / 2, y: node.offsetTop + height / 2, width, height};
    if (last.current) glide(node, last.current, box);
    last.current = box;
  });
  return <Pressable ref={view} {...props} />;
}

const glide = (node: HTMLElement, from: Box, to: Box) => {
  if (wantsCalm() || (from.x === to.x && from.y === to.y && from.width === to.width)) return;
  const translate = `${from.x - to.x}px ${from.y - to.y}px`;
  const scale = `${from.width / to.width} ${from.height / to.height}`;
  node.animate([{translate, scale}, {}], {duration: 200, easing: 'ease-in-out'});
};
