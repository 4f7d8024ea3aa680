import {ReadableStream, TransformStream} from 'stream/web';
import {createArchives} from './createArchives';
import type {PackageFiles} from './types';

// The phones' own don't go together with the other streams of Node.
Object.assign(globalThis, {ReadableStream, TransformStream});

const disk = new Map<string, Blob>();

/** For tests: the files of browsers, without a disk. */
export const files: PackageFiles = createArchives({
  read: async (name) => {
    const file = disk.get(name);
    if (!file) throw new Error(`No file ${name}`);
    return file;
  },
  write: async (name) => {
    const pieces: Uint8Array<ArrayBuffer>[] = [];
    return {
      write: async (piece) => void pieces.push(piece),
      close: async () => void disk.set(name, new Blob(pieces)),
      abort: async () => {},
    };
  },
  remove: async (name) => void disk.delete(name),
  names: async () => [...disk.keys()],
  free: async () => 1e10,
});
