// All checks run in parallel, so even a simple screen may take long to appear.
// oxlint-disable-next-line jest/no-standalone-expect -- nothing else knows which file is running
if (expect.getState().testPath.endsWith('.tsx')) {
  require('@testing-library/react-native').configure({asyncUtilTimeout: 120_000});
}
// Timers that a test leaves behind don't keep the process alive. Jest's timeouts use other timers.
for (const name of ['setTimeout', 'setInterval']) {
  const start = global[name];
  const startUnheld = (...args) => {
    const timer = start(...args);
    timer.unref?.();
    return timer;
  };
  global[name] = Object.assign(startUnheld, start);
}
