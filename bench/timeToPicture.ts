/**
 * Does something in a page and gives how long it takes until its picture is on the screen. Both are
 * written as text, since they run there. `isThere` is asked in every frame.
 */
export const timeToPicture = (action: string, isThere = 'true') => `new Promise((resolve) => {
  const begin = performance.now();
  const done = () => resolve(performance.now() - begin);
  ${action};
  requestAnimationFrame(function look() {
    // The picture comes first, then this, and only then what the page has still to do.
    if (${isThere}) scheduler.postTask(done, {priority: 'user-blocking'});
    else requestAnimationFrame(look);
  });
})`;
