/**
 * While the screen is in front, Android's button closes what lies open on it before it leaves the screen.
 * What opened last comes first. False: there is nothing to close.
 */
export type UseBackButton = (close: () => boolean) => void;
