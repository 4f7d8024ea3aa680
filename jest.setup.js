// While all checks run in parallel, even a simple screen may take long to appear. A single test that
// fails should say so soon.
const asyncUtilTimeout = process.env.PARALLEL_CHECKS ? 120_000 : 10_000;
// oxlint-disable-next-line jest/no-standalone-expect -- nothing else knows which file is running
if (expect.getState().testPath.endsWith('.tsx')) {
  require('@testing-library/react-native').configure({asyncUtilTimeout});
}
// Timers that a test leaves behind don't keep the process alive. Jest's timeouts use other timers.
for (const name of ['setTimeout', 'setInterval']) {
  const start = global[name];
  const startUnreferenced = (...args) => {
    const timer = start(...args);
    timer.unref?.();
    return timer;
  };
  global[name] = Object.assign(startUnreferenced, start);
}
