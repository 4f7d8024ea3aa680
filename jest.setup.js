// All checks run side by side, so even a quick screen may be slow to appear.
// oxlint-disable-next-line jest/no-standalone-expect -- nothing else knows which file is running
if (expect.getState().testPath.endsWith('.tsx')) {
  require('@testing-library/react-native').configure({asyncUtilTimeout: 30_000});
}
