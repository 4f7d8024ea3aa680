import {useLayoutEffect, useRef, type ReactNode} from 'react';
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack';
import {prefersReducedMotion} from '@/platform/shell/prefersReducedMotion';
import {moveFocusTo} from './screenFocus';

type Props = {options: NativeStackNavigationOptions; children: ReactNode};

/** Slides screens in and out, as on phones. In browsers the navigation library only swaps them. */
export const slideIn = (props: Props) => <SlidingScreen {...props} />;

function SlidingScreen({options, children}: Props) {
  const content = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    // The element that the navigation library puts around the header and the content of a screen.
    const screen = content.current?.parentElement?.parentElement?.parentElement;
    const covered = screen?.previousElementSibling;
    if (!screen || !isCovered(covered)) return undefined;
    const isAnimated = !prefersReducedMotion();
    const timing = {duration: options.animationDuration ?? 200, easing: 'ease-out'};
    const [away, inPlace] = getKeyframes(options);
    const slide = isAnimated ? screen.animate([away, inPlace], timing) : undefined;
    const restore = hideKeepingLayout(covered, slide);
    const returnFocus = moveFocusTo(screen, covered);
    return () => {
      returnFocus();
      restore();
      if (isAnimated) slideOut(screen, [inPlace, away], timing);
    };
    // oxlint-disable-next-line react/exhaustive-deps -- a screen comes once
  }, []);
  return (
    <div ref={content} style={{display: 'contents'}}>
      {children}
    </div>
  );
}

/** The navigation library hides covered screens, except the one below a transparent screen. */
const isCovered = (screen?: Element | null): screen is HTMLElement =>
  screen instanceof HTMLElement && screen.style.display === 'none';

const getKeyframes = ({animation, presentation}: NativeStackNavigationOptions): Keyframe[] => {
  if (animation === 'fade') return [{opacity: 0}, {opacity: 1}];
  const isFromBelow = animation === 'slide_from_bottom' || presentation === 'modal';
  return [{translate: isFromBelow ? '0 100%' : '100% 0'}, {translate: '0 0'}];
};

/**
 * The navigation library hides a covered screen with `display: none`. This takes the browser as
 * long as the layout of the new screen, and the same again when the screen returns. So we keep its
 * layout, and only stop painting it when the slide has ended. Until then it ignores presses.
 */
const hideKeepingLayout = (screen: HTMLElement, slide?: Animation) => {
  // Not `inert`: the browser would recompute the style of every element in the screen.
  const pressBlocker = document.createElement('div');
  pressBlocker.style.cssText = 'position: absolute; inset: 0; z-index: 9';
  const hide = () => {
    pressBlocker.remove();
    screen.style.contentVisibility = 'hidden';
  };
  screen.style.display = 'flex';
  if (slide) {
    screen.append(pressBlocker);
    slide.onfinish = hide;
  } else hide();
  return () => {
    if (slide) slide.onfinish = null;
    pressBlocker.remove();
    screen.style.contentVisibility = '';
    // As the navigation library had set it. If the screen returns, the library shows it next.
    screen.style.display = 'none';
  };
};

/** React is about to remove the screen's element. We put it back for a moment to slide it out. */
const slideOut = (screen: HTMLElement, motion: Keyframe[], timing: KeyframeAnimationOptions) => {
  const stack = screen.parentElement;
  const height = screen.clientHeight;
  const others = [...(stack?.children ?? [])];
  const scrolled = Array.from(screen.querySelectorAll('*'), (part) => ({
    part,
    top: part.scrollTop,
  }));
  queueMicrotask(() => {
    const isGoingBack = stack?.isConnected && others.includes(stack.lastElementChild!);
    if (!isGoingBack || screen.isConnected) return;
    // An iframe loads its page again when it is put back.
    for (const page of screen.querySelectorAll('iframe')) page.remove();
    screen.inert = true;
    // The tab bar may be back, which leaves less height for the screen.
    screen.style.height = `${height}px`;
    stack.append(screen);
    for (const {part, top} of scrolled) if (top) part.scrollTop = top;
    screen.animate(motion, timing).onfinish = () => screen.remove();
  });
};
