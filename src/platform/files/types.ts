export type FetchOptions = {
  signal?: AbortSignal;
  /** In bytes. Not called where the service doesn't say how many there are. */
  onProgress?: (done: number, total: number) => void;
};

/**
 * The archives of downloaded countries, each in a folder such as `${baseDir}/tiles/7`; the kinds are
 * geolocations, pois, photos and tiles. Phones unpack them there, browsers leave them packed, and a path
 * into the folder leads to the same file on both.
 */
export interface PackageFiles {
  /** What all these paths begin with. An update of the app can move it: store paths without it. */
  baseDir: string;
  /**
   * Downloads an archive into a folder, in place of what lay there: give the newer version of a country
   * a folder of its own, such as `/tiles/7-2`. Nothing stays of what arrives in part, is damaged or
   * leads out of its folder. False: the service has no such archive.
   */
  fetch(url: string, folder: string, options?: FetchOptions): Promise<boolean>;
  /** The records of the list in the folder's JSON file, some hundred at a time. */
  records<Item>(folder: string): AsyncIterable<Item[]>;
  /** An address that an image can show until it is released. Undefined: there is no such file. */
  uri(path: string): Promise<string | undefined>;
  releaseUri(uri: string): void;
  /** In bytes. */
  size(folder: string): Promise<number>;
  free(): Promise<number>;
  /** All that are there, also what a download left that was broken off. */
  folders(): Promise<string[]>;
  remove(folder: string): Promise<void>;
}
