import {plainStorage, secureStorage} from '@/platform/settings';
import type {Settings} from '@/platform/settings/types';
import {log} from './log';

/** Stores small values on the device, either plain or encrypted. Values keep their type. */
class Driver {
  getItem = (key: string) => getOrThrow(plainStorage, key);
  setItem = (key: string, value: unknown) => plainStorage.set(key, value);
  removeItem = (key: string) => plainStorage.remove(key);
  getItemOrDefault = async <Value>(key: string, fallback: Value) =>
    ((await plainStorage.get(key)) ?? fallback) as Value;

  getSecureItem = (key: string) => getOrThrow(secureStorage, key);
  setSecureItem = (key: string, value: unknown) => secureStorage.set(key, value);
  removeSecureItem = (key: string) => secureStorage.remove(key);
}

const driver = new Driver();

/** Reading an absent key rejects, removing one succeeds. */
export const {getItem, setItem, removeItem, getSecureItem, setSecureItem} = driver;
export const getItemorDefault = driver.getItemOrDefault;
export const removeSecureItem = (key: string) => {
  log.info('removeSecureItem', key);
  return driver.removeSecureItem(key);
};

/** @unused so far: import the functions one by one. */
export default Object.freeze({
  getItem,
  setItem,
  removeItem,
  getSecureItem,
  setSecureItem,
  removeSecureItem,
});

async function getOrThrow(settings: Settings, key: string) {
  const value = await settings.get(key);
  if (value === null) throw new Error(`Nothing is stored under "${key}"`);
  return value;
}
