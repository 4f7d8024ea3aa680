/// <reference lib="dom.asynciterable" />
import {createArchives} from './createArchives';

/** Stores archives in the private file system that browsers have for each website. */
export const archives = createArchives({
  read: async (name) => (await (await openFolder()).getFileHandle(toFileName(name))).getFile(),
  write: async (name) => {
    const file = await (await openFolder()).getFileHandle(toFileName(name), {create: true});
    return file.createWritable();
  },
  remove: async (name) => {
    const folder = await openFolder();
    for (const file of [toFileName(name), toFileName(name) + TEMPORARY_SUFFIX]) {
      await folder.removeEntry(file).catch((error: DOMException) => {
        if (error.name !== 'NotFoundError') throw error;
      });
    }
  },
  names: async () => {
    const names = new Set<string>();
    for await (const file of (await openFolder()).keys()) {
      names.add(decodeURIComponent(file.replace(TEMPORARY_SUFFIX, '')));
    }
    return [...names];
  },
  freeSpace: async () => {
    const {quota = 0, usage = 0} = await navigator.storage.estimate();
    return quota - usage;
  },
});

const openFolder = async () => {
  const root = await navigator.storage.getDirectory();
  return root.getDirectoryHandle('countries', {create: true});
};

/** Suffix of the temporary file that Chromium writes to until the target is closed. */
const TEMPORARY_SUFFIX = '.crswap';

const toFileName = (name: string) => encodeURIComponent(name);
