/**
 * While the screen is focused, the back button of Android or the browser calls `close` instead of
 * leaving the screen. With several callbacks, the one added last comes first. On Android, it can
 * return false if there was nothing to close: then the next one is called.
 */
export type UseBackButton = (close: () => void | false) => void;
