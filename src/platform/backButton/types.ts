/**
 * While the screen is focused, Android's back button calls `close` instead of leaving the screen.
 * With several callbacks, the one added last comes first. If it returns false, because there was
 * nothing to close, the next one is called.
 */
export type UseBackButton = (close: () => void | false) => void;
