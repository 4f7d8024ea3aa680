import {flushSync} from 'react-dom';

/** Returns the time from a state change until it is painted, in ms. */
export const timeToPaint = (change: () => void) =>
  new Promise<number>((resolve) => {
    const start = performance.now();
    flushSync(change);
    requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
  });
