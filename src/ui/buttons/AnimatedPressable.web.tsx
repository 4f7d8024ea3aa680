import {useEffect, useRef} from 'react';
import {Pressable, type PressableProps, type View} from 'react-native';
import {wantsCalm} from '@/platform/shell/wantsCalm';

type Box = {x: number; y: number; width: number; height: number};

/** Changes of its size, and of its place with it, are seen to happen. */
export function AnimatedPressable(props: PressableProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    const node = view.current as unknown as HTMLElement;
    let last: Box | undefined;
    // It speaks up when the browser has laid out the page, and before that is painted: at any other
    // time, asking for the place would have all of the page laid out.
    const observer = new ResizeObserver(() => {
      const {offsetWidth: width, offsetHeight: height} = node;
      // Another screen covers it.
      if (!width) return;
      // Where its middle is.
      const box = {x: node.offsetLeft + width / 2, y: node.offsetTop + height / 2, width, height};
      if (last) glide(node, last, box);
      last = box;
    });
    observer.observe(node);
    return () => observer.disconnect();
  }, []);
  return <Pressable ref={view} {...props} />;
}

const glide = (node: HTMLElement, from: Box, to: Box) => {
  if (wantsCalm()) return;
  const translate = `${from.x - to.x}px ${from.y - to.y}px`;
  const scale = `${from.width / to.width} ${from.height / to.height}`;
  node.animate([{translate, scale}, {}], {duration: 200, easing: 'ease-in-out'});
};
