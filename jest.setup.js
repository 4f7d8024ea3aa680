// All checks run side by side, so even a quick screen may be slow to appear.
// oxlint-disable-next-line jest/no-standalone-expect -- nothing else knows which file is running
if (expect.getState().testPath.endsWith('.tsx')) {
  require('@testing-library/react-native').configure({asyncUtilTimeout: 120_000});
}
// What a test leaves waiting keeps no process alive. The time that a test may take is measured by other timers.
for (const name of ['setTimeout', 'setInterval']) {
  const start = global[name];
  const startUnheld = (...args) => {
    const timer = start(...args);
    timer.unref?.();
    return timer;
  };
  global[name] = Object.assign(startUnheld, start);
}
