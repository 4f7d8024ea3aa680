import type {UseConfirmBeforeUnload} from './types';

export const useConfirmBeforeUnload: UseConfirmBeforeUnload = () => {};
