export type FetchOptions = {
  signal?: AbortSignal;
  onProgress?: (done: number, total: number) => void;
};

/** The archives of downloaded countries. */
export interface PackageFiles {
  fetch(url: string, pkg: string, archive: string, options: FetchOptions): Promise<void>;
  /** The records of one JSON file in an archive, in batches. */
  records<Item>(pkg: string, archive: string, entry: string, key: string): AsyncIterable<Item[]>;
  /** An address that an image can show, or null where the archive has no such file. */
  uri(pkg: string, archive: string, path: string): Promise<string | null>;
  size(pkg: string): Promise<number>;
  free(): Promise<number>;
  remove(pkg: string): Promise<void>;
}
