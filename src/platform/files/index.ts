import {Directory, File, Paths} from 'expo-file-system';
import {activateKeepAwakeAsync, deactivateKeepAwake} from 'expo-keep-awake';
import {unzip} from 'react-native-zip-archive';
import {readRecords} from './readRecords';
import {folderKinds, splitPath} from './splitPath';
import type {FetchOptions, PackageFiles} from './types';

const base = Paths.document;
const baseDir = decodeURIComponent(base.uri).replace(/^file:\/\/|\/$/g, '');

export const files: PackageFiles = {
  baseDir,
  fetch: async (url, folder, options = {}) => {
    const {directory, archive} = open(folder);
    await files.remove(folder);
    try {
      directory.create({intermediates: true});
      await keepScreenOn(folder, download(url, archive, options));
      // `unzip` rejects archives whose paths lead out of the folder. It doesn't get the signal,
      // which would stop the unzipping of all other archives, too.
      await unzip(archive.uri, directory.uri);
      if (options.signal?.aborted) throw new Error('Operation cancelled');
      archive.delete();
      return true;
    } catch (error) {
      await files.remove(folder);
      if (/HTTP 404\b/.test((error as Error).message)) return false;
      throw error;
    }
  },
  records: async function* (folder) {
    const entries = open(folder).directory.list();
    const file = entries.find(({name}) => name.endsWith('.json'));
    if (!(file instanceof File)) throw new Error(`No JSON file in ${folder}`);
    yield* readRecords(readChunks(file));
  },
  uri: async (path) => {
    const file = new File(base, ...splitPath(path, baseDir));
    return file.exists ? file.uri : undefined;
  },
  releaseUri: () => {},
  size: async (folder) => open(folder).directory.size ?? 0,
  freeSpace: async () => Paths.availableDiskSpace,
  folders: async () => {
    const kinds = folderKinds.map((kind) => new Directory(base, kind));
    const entries = kinds.flatMap((kind) => (kind.exists ? kind.list() : []));
    const paths = entries.map(
      ({name, parentDirectory}) => `${baseDir}/${parentDirectory.name}/${name}`,
    );
    return [...new Set(paths.map((path) => path.replace(/\.zip$/, '')))];
  },
  remove: async (folder) => {
    for (const entry of Object.values(open(folder))) if (entry.exists) entry.delete();
  },
};

const open = (path: string) => {
  const [folder] = splitPath(path, baseDir);
  return {directory: new Directory(base, folder), archive: new File(base, `${folder}.zip`)};
};

const download = (url: string, archive: File, {signal, onProgress}: FetchOptions) =>
  new Promise<unknown>((resolve, reject) => {
    // On Android the promise of a cancelled download may never settle.
    signal?.addEventListener('abort', () => reject(new Error('Operation cancelled')));
    const report = (progress: {bytesWritten: number; totalBytes: number}) => {
      const {bytesWritten, totalBytes} = progress;
      if (totalBytes > 0) onProgress?.(bytesWritten, totalBytes);
    };
    const task = File.createDownloadTask(url, archive, {
      signal,
      onProgress: report,
      sessionType: 'foreground',
    });
    task.downloadAsync().then(resolve, reject);
  });

/** Keeps the screen on, because a locked phone stops the download. */
const keepScreenOn = (name: string, work: Promise<unknown>) => {
  activateKeepAwakeAsync(name).catch(ignore);
  return work.finally(() => void deactivateKeepAwake(name).catch(ignore));
};

const ignore = () => {};

async function* readChunks(file: File) {
  const handle = file.open();
  try {
    for (
      let chunk = handle.readBytes(CHUNK_SIZE);
      chunk.length;
      chunk = handle.readBytes(CHUNK_SIZE)
    ) {
      yield chunk;
    }
  } finally {
    handle.close();
  }
}

const CHUNK_SIZE = 256 * 1024;
