import {useEffect, useRef} from 'react';
import {Pressable, type PressableProps, type View} from 'react-native';
import {prefersReducedMotion} from '@/platform/shell/prefersReducedMotion';

type Box = {x: number; y: number; width: number; height: number};

/** Animates changes of its size. A new position is animated only if the size changes, too. */
export function AnimatedPressable(props: PressableProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    const node = view.current as unknown as HTMLElement;
    let last: Box | undefined;
    // A ResizeObserver runs between layout and paint. At any other time, reading the position would
    // force the browser to lay out the whole page.
    const observer = new ResizeObserver(() => {
      const {offsetWidth: width, offsetHeight: height} = node;
      // Hidden, because another screen covers it.
      if (!width) return;
      // `x` and `y` are the centre, because scaling starts there.
      const box = {x: node.offsetLeft + width / 2, y: node.offsetTop + height / 2, width, height};
      if (last) animateChange(node, last, box);
      last = box;
    });
    observer.observe(node);
    return () => observer.disconnect();
  }, []);
  return <Pressable ref={view} {...props} />;
}

const animateChange = (node: HTMLElement, from: Box, to: Box) => {
  if (prefersReducedMotion()) return;
  const translate = `${from.x - to.x}px ${from.y - to.y}px`;
  const scale = `${from.width / to.width} ${from.height / to.height}`;
  node.animate([{translate, scale}, {}], {duration: 200, easing: 'ease-in-out'});
};
