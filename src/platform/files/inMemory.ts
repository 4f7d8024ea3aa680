import {ReadableStream, TransformStream} from 'stream/web';
import {createArchives} from './createArchives';
import type {PackageFiles} from './types';

// Expo's polyfills of these classes don't work with Node's other streams.
Object.assign(globalThis, {ReadableStream, TransformStream});

const disk = new Map<string, Blob>();

/** For tests: the implementation for browsers, with files in memory. */
export const files: PackageFiles = createArchives({
  read: async (name) => {
    const file = disk.get(name);
    if (!file) throw new Error(`No file ${name}`);
    return file;
  },
  write: async (name) => {
    const chunks: Uint8Array<ArrayBuffer>[] = [];
    return {
      write: async (chunk) => void chunks.push(chunk),
      close: async () => void disk.set(name, new Blob(chunks)),
      abort: async () => {},
    };
  },
  remove: async (name) => void disk.delete(name),
  names: async () => [...disk.keys()],
  freeSpace: async () => 1e10,
});
