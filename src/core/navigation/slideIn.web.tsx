import {useLayoutEffect, useRef, type ReactNode} from 'react';
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack';
import {wantsCalm} from '@/platform/shell/wantsCalm';

type Props = {options: NativeStackNavigationOptions; children: ReactNode};

/** Lets screens come over the one that they cover, and go again, as on a phone. A browser just swaps them. */
export const slideIn = (props: Props) => <Sliding {...props} />;

function Sliding({options, children}: Props) {
  const content = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    // The navigation kit's frame around the header and the content of a screen.
    const screen = content.current?.parentElement?.parentElement?.parentElement;
    const covered = screen?.previousElementSibling;
    if (wantsCalm() || !isCovered(covered)) return undefined;
    const timing = {duration: options.animationDuration ?? 200, easing: 'ease-out'};
    const [away, inPlace] = motionOf(options);
    screen?.animate([away, inPlace], timing);
    const release = keepInSight(covered, timing);
    return () => {
      release();
      if (screen) seeOff(screen, [inPlace, away], timing);
    };
    // oxlint-disable-next-line react/exhaustive-deps -- a screen comes once
  }, []);
  return (
    <div ref={content} style={{display: 'contents'}}>
      {children}
    </div>
  );
}

const isCovered = (screen?: Element | null): screen is HTMLElement =>
  screen instanceof HTMLElement && screen.getAttribute('aria-hidden') === 'true';

const motionOf = ({animation, presentation}: NativeStackNavigationOptions): Keyframe[] => {
  if (animation === 'fade') return [{opacity: 0}, {opacity: 1}];
  const isFromBelow = animation === 'slide_from_bottom' || presentation === 'modal';
  return [{translate: isFromBelow ? '0 100%' : '100% 0'}, {translate: '0 0'}];
};

/** A covered screen would be gone at once. It takes no presses, unless somebody returns to it. */
const keepInSight = (screen: HTMLElement, timing: KeyframeAnimationOptions) => {
  const release = () => {
    screen.inert = false;
  };
  screen.inert = true;
  screen.animate({display: ['flex', 'flex']}, timing).onfinish = release;
  return release;
};

/** React is about to take the screen out. What is left of it returns for a moment, to be seen leaving. */
const seeOff = (screen: HTMLElement, motion: Keyframe[], timing: KeyframeAnimationOptions) => {
  const stack = screen.parentElement;
  const height = screen.clientHeight;
  const others = [...(stack?.children ?? [])];
  const scrolled = Array.from(screen.querySelectorAll('*'), (part) => ({
    part,
    top: part.scrollTop,
  }));
  queueMicrotask(() => {
    const isWayBack = stack?.isConnected && others.includes(stack.lastElementChild!);
    if (!isWayBack || screen.isConnected) return;
    // Web pages would load again.
    for (const page of screen.querySelectorAll('iframe')) page.remove();
    screen.inert = true;
    // A tab bar may have come back below.
    screen.style.height = `${height}px`;
    stack.append(screen);
    for (const {part, top} of scrolled) if (top) part.scrollTop = top;
    screen.animate(motion, timing).onfinish = () => screen.remove();
  });
};
