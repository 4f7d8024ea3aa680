import {useEffect} from 'react';
import type {UsePageGuard} from './types';

export const usePageGuard: UsePageGuard = (isNeeded) => {
  useEffect(() => {
    if (!isNeeded) return undefined;
    const ask = (event: Event) => event.preventDefault();
    addEventListener('beforeunload', ask);
    return () => removeEventListener('beforeunload', ask);
  }, [isNeeded]);
};
