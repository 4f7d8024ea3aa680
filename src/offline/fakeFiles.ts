import type {FetchOptions, PackageFiles} from '@/platform/files/types';

type Archive = {
  /** The records in a dump's JSON file. */
  records?: readonly unknown[];
  /** Runs during the download, which fails if this rejects. */
  before?: (options: FetchOptions) => Promise<unknown>;
};

/** For tests. `service` holds the archives by URL, `disk` the downloaded ones by folder. */
export const createFakeFiles = () => {
  const service = new Map<string, Archive>();
  const disk = new Map<string, Archive>();
  const space = {free: 1e9};
  return {
    service,
    disk,
    space,
    baseDir: '/phone',
    fetch: jest.fn(async (url: string, folder: string, options: FetchOptions = {}) => {
      const archive = service.get(url);
      if (!archive) return false;
      disk.set(folder, {});
      options.onProgress?.(37, 100);
      options.onProgress?.(50, 100);
      await archive.before?.(options);
      if (options.signal?.aborted) throw new Error('Aborted');
      disk.set(folder, archive);
      return true;
    }),
    records: async function* <Item>(folder: string) {
      for (const record of disk.get(folder)?.records ?? []) yield [record as Item];
    },
    uri: async () => undefined,
    releaseUri: () => {},
    size: async () => 10,
    freeSpace: async () => space.free,
    folders: async () => [...disk.keys()],
    remove: jest.fn(async (folder: string) => void disk.delete(folder)),
  } satisfies PackageFiles & Record<string, unknown>;
};
