import type {Backend} from './createSettings';

const inLocalStorage = (space: string): Backend => ({
  get: async (key) => localStorage.getItem(space + key),
  set: async (key, text) => localStorage.setItem(space + key, text),
  remove: async (key) => localStorage.removeItem(space + key),
});

export const plain = inLocalStorage('plain:');
/** Browsers have no secure storage, so these values aren't encrypted. */
export const secret = inLocalStorage('secret:');
