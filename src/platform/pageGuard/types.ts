/**
 * While something would be lost, browsers ask before they leave the app's page or load it anew. Phones
 * have no page: there, leaving the app loses nothing.
 */
export type UsePageGuard = (isNeeded: boolean) => void;
