import type {Page} from 'playwright-core';

/** Returns the duration of each frame during `run`, in ms. */
export const recordFrames = async (page: Page, run: () => Promise<unknown>): Promise<number[]> => {
  await page.evaluate(record);
  await run();
  return page.evaluate('stopFrames()');
};

/** Scrolls down fast in the middle of the page. Returns the duration of each frame, in ms. */
export const fling = async (page: Page, distance: number) => {
  const devTools = await page.context().newCDPSession(page);
  const frames = await recordFrames(page, () =>
    devTools.send('Input.synthesizeScrollGesture', {
      x: 200,
      y: 400,
      yDistance: -distance,
      speed: 6000,
      gestureSourceType: 'mouse',
    }),
  );
  await devTools.detach();
  return frames;
};

/** Written as text, since it runs in the page. */
const record = `
  {
    const frames = [];
    let last = performance.now();
    let request = requestAnimationFrame(function note() {
      const now = performance.now();
      frames.push(now - last);
      last = now;
      request = requestAnimationFrame(note);
    });
    window.stopFrames = () => {
      cancelAnimationFrame(request);
      return frames;
    };
  }
`;
