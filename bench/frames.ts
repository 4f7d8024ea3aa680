import type {Page} from 'playwright-core';

/** How long each frame took while something went on. */
export const recordFrames = async (page: Page, run: () => Promise<unknown>): Promise<number[]> => {
  await page.evaluate(record);
  await run();
  return page.evaluate('stopFrames()');
};

/** Sends what scrolls in the middle of the page down, as fast as a thumb does, and gives the time of each frame. */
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
