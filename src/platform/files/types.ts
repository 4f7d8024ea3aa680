export type FetchOptions = {
  signal?: AbortSignal;
  /** In bytes. Not called where the service doesn't say how many there are. */
  onProgress?: (done: number, total: number) => void;
};

/**
 * The files of downloaded countries. Each archive has a folder such as `${baseDir}/tiles/7`, in one
 * of the folders geolocations, pois, photos and tiles. Phones unzip the archives and browsers
 * don't, but the same path leads to the same file on both.
 */
export interface PackageFiles {
  /**
   * The first part of all these paths. An update of the app can change it: store paths without it.
   */
  baseDir: string;
  /**
   * Downloads an archive into a folder. First deletes the folder's content, so use a new folder,
   * such as `/tiles/7-2`, for a newer version. If no data arrives for a minute, or if the archive
   * is incomplete, damaged or has paths that lead out of its folder, it is deleted and the promise
   * rejects. Resolves with false if the service has no such archive.
   */
  fetch(url: string, folder: string, options?: FetchOptions): Promise<boolean>;
  /** The records of the list in the folder's JSON file, some hundred at a time. */
  records<Item>(folder: string): AsyncIterable<Item[]>;
  /** A URI for an image, valid until `releaseUri`. Undefined if there is no such file. */
  uri(path: string): Promise<string | undefined>;
  releaseUri(uri: string): void;
  /** In bytes. */
  size(folder: string): Promise<number>;
  freeSpace(): Promise<number>;
  /** All existing folders, including those of interrupted downloads. */
  folders(): Promise<string[]>;
  remove(folder: string): Promise<void>;
}
