import {archives} from '../files/archives';
import type {Library} from './library';

/** The library would ask the network for files, so tiles of this machine get a scheme of their own. */
const SCHEME = 'local';

/** Where the library finds tiles, also those of downloaded countries. */
export const toTileAddress = ({addProtocol}: Library, url: string) => {
  if (!url.startsWith('file://')) return url;
  addProtocol(SCHEME, async ({url: address}) => {
    const path = address.slice(`${SCHEME}://`.length);
    const data = await archives.read(path);
    // Then the map enlarges the tile from farther away.
    if (!data) throw new Error(`There is no tile ${path}`);
    return {data};
  });
  return url.replace('file', SCHEME);
};
