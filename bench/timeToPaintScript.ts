/**
 * Code that runs `action` in a page and returns the time in ms until the result is painted. In each
 * frame `isThere` tells whether that is so. Both are strings, since they run in the page.
 */
export const timeToPaintScript = (action: string, isThere = 'true') => `new Promise((resolve) => {
  const begin = performance.now();
  const done = () => resolve(performance.now() - begin);
  ${action};
  requestAnimationFrame(function look() {
    // The picture comes first, then this, and only then what the page has still to do.
    if (${isThere}) scheduler.postTask(done, {priority: 'user-blocking'});
    else requestAnimationFrame(look);
  });
})`;
