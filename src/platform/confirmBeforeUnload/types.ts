/**
 * While `isNeeded` is true, browsers ask for confirmation before the page is closed or reloaded.
 * Use it for unsaved changes. Does nothing on phones, where leaving the app loses nothing.
 */
export type UseConfirmBeforeUnload = (isNeeded: boolean) => void;
