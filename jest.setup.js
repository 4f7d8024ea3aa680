// All checks run side by side, so even a quick screen may be slow to appear.
if (expect.getState().testPath.endsWith('.tsx')) {
  require('@testing-library/react-native').configure({asyncUtilTimeout: 10_000});
}
