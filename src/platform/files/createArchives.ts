import type {ZipEntry} from 'unzipit';
import {abortIfStalled} from './abortIfStalled';
import {readRecords} from './readRecords';
import {splitPath} from './splitPath';
import type {PackageFiles} from './types';

/** Storage for archives. */
export interface Disk {
  /** Rejects if there is no such file. */
  read(name: string): Promise<Blob>;
  /** The file exists only after the target has been closed. */
  write(name: string): Promise<Target>;
  remove(name: string): Promise<void>;
  names(): Promise<string[]>;
  freeSpace(): Promise<number>;
}

interface Target {
  write(chunk: Uint8Array<ArrayBuffer>): Promise<void>;
  close(): Promise<void>;
  abort(): Promise<void>;
}

interface Archives extends PackageFiles {
  read(path: string): Promise<ArrayBuffer | undefined>;
}

/**
 * Doesn't unzip archives: a browser needs two minutes to write 20,000 tiles as files, but only two
 * milliseconds to read one tile from its archive.
 */
export const createArchives = (disk: Disk): Archives => {
  const opened = new Map<string, Promise<Contents>>();
  const open = (folder: string) => {
    const contents = opened.get(folder) ?? disk.read(folder).then(readContents);
    opened.set(folder, contents);
    contents.catch(() => opened.delete(folder));
    return contents;
  };
  const remove = async (folder: string) => {
    opened.delete(folder);
    await disk.remove(splitPath(folder)[0]);
  };
  const read = async (path: string) => {
    const [folder, name] = splitPath(path);
    const readFile = async () => (await open(folder)).get(name)?.arrayBuffer();
    try {
      return await readFile();
    } catch {
      // Another tab may have replaced the archive, so open it again.
      opened.delete(folder);
      return readFile();
    }
  };
  return {
    baseDir: '',
    read,
    remove,
    fetch: (url, folder, options = {}) =>
      abortIfStalled(async (signal, onData) => {
        const response = await fetch(url, {signal});
        if (response.status === 404) return false;
        if (response.status !== 200) {
          throw new Error(`Failed to download zip file. Status code: ${response.status}`);
        }
        await remove(folder);
        try {
          const total = Number(response.headers.get('content-length'));
          const report = (done: number) => {
            onData();
            if (total) options.onProgress?.(done, total);
          };
          await save(response, await disk.write(folder), report);
          await open(folder);
          return true;
        } catch (error) {
          await remove(folder);
          throw error;
        }
      }, options.signal),
    records: async function* (folder) {
      const contents = await open(folder);
      const file = [...contents.values()].find(({name}) => name.endsWith('.json'));
      if (!file) throw new Error(`No JSON file in ${folder}`);
      yield* readRecords(readChunks(await file.stream()));
    },
    uri: async (path) => {
      const content = await read(path).catch(() => undefined);
      return content && URL.createObjectURL(new Blob([content]));
    },
    releaseUri: (uri) => URL.revokeObjectURL(uri),
    size: async (folder) => (await disk.read(folder)).size,
    folders: () => disk.names(),
    freeSpace: () => disk.freeSpace(),
  };
};

type Contents = Map<string, ZipEntry>;

const readContents = async (file: Blob): Promise<Contents> => {
  const {unzip} = await import('unzipit');
  const entries = Object.values((await unzip(file)).entries);
  const outsideEntry = entries.find(({name}) => OUTSIDE_PATH.test(name));
  if (outsideEntry)
    throw new Error(`The archive has a path outside its folder: ${outsideEntry.name}`);
  return new Map(entries.map((entry) => [entry.name, entry]));
};

const OUTSIDE_PATH = /^[\\/]|^[a-z]:|(^|[\\/])\.\.([\\/]|$)/i;

const save = async (response: Response, target: Target, report: (done: number) => void) => {
  try {
    let done = 0;
    for await (const chunk of readChunks(response.body!)) {
      await target.write(chunk);
      done += chunk.length;
      report(done);
    }
  } catch (error) {
    await target.abort();
    throw error;
  }
  await target.close();
};

/** Not all browsers support `for await` on a stream. */
async function* readChunks<Chunk>(stream: ReadableStream<Chunk>) {
  const reader = stream.getReader();
  for (let next = await reader.read(); !next.done; next = await reader.read()) yield next.value;
}
