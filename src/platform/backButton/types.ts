/**
 * While the screen is in front, Android's button closes what lies open on it before it leaves the screen.
 * What opened last comes first. Only false leaves the button to what lies below: there was nothing to close.
 */
export type UseBackButton = (close: () => void | false) => void;

/**
 * Lets the browser's button close a layer that covers the page, instead of leaving the page. Phones ask
 * such layers by themselves.
 */
export type UseBackToClose = (isOpen: boolean, close: () => void) => void;
