/** In browsers, React Native's `fontScale` is always 1. A changed font size needs a reload. */
export const useHasLargeText = () => hasLargeText;

const NORMAL_FONT_SIZE = 16;
const hasLargeText =
  parseFloat(getComputedStyle(document.documentElement).fontSize) > NORMAL_FONT_SIZE;
