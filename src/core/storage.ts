import {plainStorage, secureStorage} from '@/platform/settings';
import type {Settings} from '@/platform/settings/types';
import {log} from './log';

/**
 * Stores small values on the device, either plain or encrypted. Values keep their type. All features
 * use these functions, and only this file uses `platform/settings`.
 */
class Driver {
  getItem = (key: string) => getOrThrow(plainStorage, key);
  setItem = (key: string, value: unknown) => plainStorage.set(key, value);
  removeItem = (key: string) => plainStorage.remove(key);
  getItemOrDefault = <Value>(key: string, fallback: Value) =>
    getOrDefault(plainStorage, key, fallback);

  getSecureItem = (key: string) => getOrThrow(secureStorage, key);
  setSecureItem = (key: string, value: unknown) => secureStorage.set(key, value);
  removeSecureItem = (key: string) => secureStorage.remove(key);
}

const driver = new Driver();

/** Keys of the traveller's own data. A logout deletes it (`accounts/signIn/deleteUserData`). */
export const SEARCH_HISTORY_KEY = 'SAVED_ITEMS_KEY';
export const SAVED_FILTERS_KEY = 'SAVED_FILTERS_KEY';
export const JOURNEY_EDITS_KEY = 'JOURNEY_EDITS';

/** Reading an absent key rejects, removing one succeeds. */
export const {getItem, setItem, removeItem, getSecureItem, setSecureItem} = driver;
export const getItemorDefault = driver.getItemOrDefault;
export const removeSecureItem = (key: string) => {
  log.info('removeSecureItem', key);
  return driver.removeSecureItem(key);
};

export const getSecureItemOrDefault = <Value>(key: string, fallback: Value) =>
  getOrDefault(secureStorage, key, fallback);

/** Atomic: no other write to the key can happen between reading and writing. */
export const updateItem = <Value>(key: string, change: (stored?: Value) => Value) =>
  update(plainStorage, key, change);
/** `updateItem` for encrypted values. */
export const updateSecureItem = <Value>(key: string, change: (stored?: Value) => Value) =>
  update(secureStorage, key, change);

/** @unused so far: import the functions one by one. */
export default Object.freeze({
  getItem,
  setItem,
  removeItem,
  getSecureItem,
  setSecureItem,
  removeSecureItem,
});

const getOrDefault = async <Value>(settings: Settings, key: string, fallback: Value) =>
  ((await settings.get(key)) ?? fallback) as Value;

const update = <Value>(settings: Settings, key: string, change: (stored?: Value) => Value) =>
  settings.update(key, (stored) => change((stored ?? undefined) as Value | undefined));

async function getOrThrow(settings: Settings, key: string) {
  const value = await settings.get(key);
  if (value === null) throw new Error(`Nothing is stored under "${key}"`);
  return value;
}
