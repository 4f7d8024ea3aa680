import {setStringAsync} from 'expo-clipboard';
import type {Sharing} from './types';

export const sharing: Sharing = {
  async share(message) {
    // Only some browsers have a share sheet.
    if (!('share' in navigator)) {
      await sharing.copy(message);
      return 'copied';
    }
    try {
      await navigator.share({text: message});
      return 'shared';
    } catch (error) {
      if ((error as Error).name === 'AbortError') return 'dismissed';
      throw error;
    }
  },
  async copy(text) {
    if (!(await setStringAsync(text))) throw new Error('The browser does not allow copying');
  },
};
