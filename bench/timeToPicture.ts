/**
 * Does something in a page and gives how long it takes until its picture is on the screen. Both are
 * written as text, since they run there. `isThere` is asked in every frame.
 */
export const timeToPicture = (action: string, isThere = 'true') => `new Promise((resolve) => {
  const begin = performance.now();
  ${action};
  requestAnimationFrame(function look() {
    if (${isThere}) setTimeout(() => resolve(performance.now() - begin));
    else requestAnimationFrame(look);
  });
})`;
