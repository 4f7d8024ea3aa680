import {existsSync, mkdirSync, readFileSync, renameSync, writeFileSync} from 'node:fs';
import {dirname} from 'node:path';

/** Data that users create or change, in named collections. Records must be writable as JSON. */
export interface State {
  collection<T>(name: string): Collection<T>;
}

/**
 * Records are only saved by `set`, so replace the whole record: `lists.set(id, {...list, name})`.
 */
export type Collection<T> = Map<string, Readonly<T>>;

/** With a file, the data survives a restart. Without one, it is only kept in memory. */
export const createState = (file?: string): State => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const save = () => {
    if (!file || !timer) return;
    clearTimeout(timer);
    timer = undefined;
    write(file, collections);
  };
  const saveSoon = () => {
    if (file) timer ??= setTimeout(save, SAVE_DELAY_MS);
  };
  const createCollection = (entries: Entries) => new SavedMap(entries, saveSoon);
  const collections = new Map(
    Object.entries(file ? read(file) : {}).map(([name, entries]) => [
      name,
      createCollection(entries),
    ]),
  );
  if (file) process.once('exit', save);

  return {
    collection<T>(name: string) {
      const collection = collections.get(name) ?? createCollection([]);
      collections.set(name, collection);
      return collection as Collection<T>;
    },
  };
};

/** The saved state of a server. Like browsers, it separates the data of different ports. */
export const openSavedState = ({PORT = '8080'}: NodeJS.ProcessEnv) =>
  createState(`.state/${PORT}.json`);

type Entries = [string, unknown][];
const SAVE_DELAY_MS = 100;

class SavedMap extends Map<string, unknown> {
  private onChange?: () => void;

  constructor(entries: Entries, onChange: () => void) {
    super(entries);
    this.onChange = onChange;
  }
  set(key: string, value: unknown) {
    super.set(key, value);
    this.onChange?.();
    return this;
  }
  delete(key: string) {
    const existed = super.delete(key);
    if (existed) this.onChange?.();
    return existed;
  }
  clear() {
    super.clear();
    this.onChange?.();
  }
}

const read = (file: string): Record<string, Entries> =>
  existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};

/**
 * Writes to a new file first, so that a crash can't leave half a file. Only the owner may read it,
 * because it contains the key of the sign-in service.
 */
const write = (file: string, collections: Map<string, SavedMap>) => {
  const content = [...collections].map(([name, collection]) => [name, [...collection]]);
  mkdirSync(dirname(file), {recursive: true});
  writeFileSync(`${file}.new`, JSON.stringify(Object.fromEntries(content)), {mode: 0o600});
  renameSync(`${file}.new`, file);
};
