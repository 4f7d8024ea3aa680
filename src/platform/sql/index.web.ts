import {createDb, withSetUp} from './createDb';
import {createSharedConnectionQueue} from './createSharedConnectionQueue';
import type {HasDatabases, OpenDatabase} from './types';

export const openDatabase: OpenDatabase = (name, setUp) => {
  // The package is large, so it is loaded with the first query.
  const connect = async () => {
    const [{connect: open}] = await Promise.all([import('./connect'), provideFiles()]);
    return open(name);
  };
  return createDb(createSharedConnectionQueue(name, withSetUp(connect, setUp)));
};

export const hasDatabases: HasDatabases = async () => {
  const root = await navigator.storage.getDirectory();
  try {
    await root.getDirectoryHandle(FOLDER);
    return true;
  } catch (error) {
    if ((error as DOMException).name === 'NotFoundError') return false;
    throw error;
  }
};

/** Where the package keeps all databases. */
const FOLDER = 'expo-sqlite';

/**
 * `expo-sqlite` creates its files only if it finds none. If the page is reloaded while it does so,
 * some would be missing for ever. So we create the missing ones first.
 */
const provideFiles = async () => {
  const root = await navigator.storage.getDirectory();
  const folder = await root.getDirectoryHandle(FOLDER, {create: true});
  let missing = NUMBER_OF_FILES;
  for await (const _ of folder.keys()) missing -= 1;
  for (; missing > 0; missing -= 1) {
    await folder.getFileHandle(crypto.randomUUID(), {create: true});
  }
};
const NUMBER_OF_FILES = 6;
