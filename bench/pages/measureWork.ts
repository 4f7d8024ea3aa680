/** Measures how long the work takes, and the longest time for which it blocks the page. */
export const measureWork = async (work: () => Promise<unknown>) => {
  const start = performance.now();
  let last = start;
  let pause = 0;
  const note = () => {
    const now = performance.now();
    pause = Math.max(pause, now - last);
    last = now;
  };
  const timer = setInterval(note);
  await work();
  note();
  clearInterval(timer);
  return {time: last - start, pause};
};
