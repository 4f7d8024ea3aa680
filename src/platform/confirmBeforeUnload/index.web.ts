import {useEffect} from 'react';
import type {UseConfirmBeforeUnload} from './types';

export const useConfirmBeforeUnload: UseConfirmBeforeUnload = (isNeeded) => {
  useEffect(() => {
    if (!isNeeded) return undefined;
    const ask = (event: Event) => event.preventDefault();
    addEventListener('beforeunload', ask);
    return () => removeEventListener('beforeunload', ask);
  }, [isNeeded]);
};
