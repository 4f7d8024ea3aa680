import type {UseBackButton} from './types';

/** In browsers the back button moves between pages, and closes modals (see `platform/modal`). */
export const useBackButton: UseBackButton = () => {};
