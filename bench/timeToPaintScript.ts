/**
 * Returns code that runs `action` in a page and measures the time in ms until its result is painted.
 * `isThere` is evaluated in each frame, and is true once the page contains the result. Both are
 * source code, because they run in the page.
 */
export const timeToPaintScript = (action: string, isThere = 'true') => `new Promise((resolve) => {
  const begin = performance.now();
  const done = () => resolve(performance.now() - begin);
  ${action};
  requestAnimationFrame(function look() {
    // The browser runs this task right after painting, before the remaining tasks of the page.
    if (${isThere}) scheduler.postTask(done, {priority: 'user-blocking'});
    else requestAnimationFrame(look);
  });
})`;
