import {flushSync} from 'react-dom';

/** Milliseconds from a change of the state until its picture is on the screen. */
export const timeToPaint = (change: () => void) =>
  new Promise<number>((resolve) => {
    const start = performance.now();
    flushSync(change);
    requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
  });
