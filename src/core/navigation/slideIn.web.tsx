import {useLayoutEffect, useRef, type ReactNode} from 'react';
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack';

type Props = {options: NativeStackNavigationOptions; children: ReactNode};

/** Lets a new screen come over the one that it covers, as on a phone. By itself a browser has it there at once. */
export const slideIn = (props: Props) => <SlidingIn {...props} />;

function SlidingIn({options, children}: Props) {
  const content = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    // The navigation kit's frame around the header and the content of a screen.
    const screen = content.current?.parentElement?.parentElement?.parentElement;
    const covered = screen?.previousElementSibling;
    if (!(covered instanceof HTMLElement) || covered.getAttribute('aria-hidden') !== 'true') {
      return undefined;
    }
    const timing = {duration: options.animationDuration ?? 200, easing: 'ease-out'};
    screen?.animate(motionOf(options), timing);
    // Otherwise it would be gone already. It takes no presses, unless somebody returns at once.
    covered.inert = true;
    const release = () => {
      covered.inert = false;
    };
    covered.animate({display: ['flex', 'flex']}, timing).onfinish = release;
    return release;
    // oxlint-disable-next-line react/exhaustive-deps -- a screen comes once
  }, []);
  return (
    <div ref={content} style={{display: 'contents'}}>
      {children}
    </div>
  );
}

const motionOf = ({animation, presentation}: NativeStackNavigationOptions) => {
  const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
  if (isCalm || animation === 'fade') return {opacity: [0, 1]};
  const isFromBelow = animation === 'slide_from_bottom' || presentation === 'modal';
  return {translate: [isFromBelow ? '0 100%' : '100% 0', '0 0']};
};
