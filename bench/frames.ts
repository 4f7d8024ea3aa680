import type {Page} from 'playwright-core';

/** How long each frame took while something went on. */
export const recordFrames = async (page: Page, run: () => Promise<unknown>): Promise<number[]> => {
  await page.evaluate(record);
  await run();
  return page.evaluate('stopFrames()');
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
