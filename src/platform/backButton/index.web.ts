import type {UseBackButton} from './types';

/** A browser's button leads from page to page. */
export const useBackButton: UseBackButton = () => {};
