import type {UsePageGuard} from './types';

export const usePageGuard: UsePageGuard = () => {};
