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
    if (!screen || !isCovered(covered)) return undefined;
    if (wantsCalm()) return keepLaidOut(covered);
    const timing = {duration: options.animationDuration ?? 200, easing: 'ease-out'};
    const [away, inPlace] = motionOf(options);
    const release = keepLaidOut(covered, screen.animate([away, inPlace], timing));
    return () => {
      release();
      seeOff(screen, [inPlace, away], timing);
    };
    // oxlint-disable-next-line react/exhaustive-deps -- a screen comes once
  }, []);
  return (
    <div ref={content} style={{display: 'contents'}}>
      {children}
    </div>
  );
}

/** The navigation kit leaves what lies below a transparent screen where it is. */
const isCovered = (screen?: Element | null): screen is HTMLElement =>
  screen instanceof HTMLElement && screen.style.display === 'none';

const motionOf = ({animation, presentation}: NativeStackNavigationOptions): Keyframe[] => {
  if (animation === 'fade') return [{opacity: 0}, {opacity: 1}];
  const isFromBelow = animation === 'slide_from_bottom' || presentation === 'modal';
  return [{translate: isFromBelow ? '0 100%' : '100% 0'}, {translate: '0 0'}];
};

/**
 * The navigation kit takes a covered screen out of the layout, which costs as much as laying out the
 * new one, and again when it returns. Here it is just drawn no more, once the slide is over. Until
 * then it takes no presses.
 */
const keepLaidOut = (screen: HTMLElement, slide?: Animation) => {
  // Making the screen `inert` would mean to style each of its parts anew.
  const shield = document.createElement('div');
  shield.style.cssText = 'position: absolute; inset: 0; z-index: 9';
  const hide = () => {
    shield.remove();
    screen.style.contentVisibility = 'hidden';
  };
  screen.style.display = 'flex';
  if (slide) {
    screen.append(shield);
    slide.onfinish = hide;
  } else hide();
  return () => {
    if (slide) slide.onfinish = null;
    shield.remove();
    screen.style.contentVisibility = '';
    // As the kit left it. Where the screen returns, it is about to show it.
    screen.style.display = 'none';
  };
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
