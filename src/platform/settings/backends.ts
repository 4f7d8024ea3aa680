import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store';
import Storage from 'expo-sqlite/kv-store';
import type {Backend} from './createSettings';

export const plain: Backend = {
  get: (key) => Storage.getItemAsync(key),
  set: (key, text) => Storage.setItemAsync(key, text),
  remove: async (key) => {
    await Storage.removeItemAsync(key);
  },
};

/** Encrypted by the phone. Keys may hold letters, digits, ".", "-" and "_". */
export const secret: Backend = {
  get: (key) => getItemAsync(key),
  set: (key, text) => setItemAsync(key, text),
  remove: (key) => deleteItemAsync(key),
};
