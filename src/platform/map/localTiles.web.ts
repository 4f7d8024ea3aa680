import {archives} from '../files/archives';
import type {Library} from './library';

/** The library would request "file://" URLs from the network, so it gets this scheme instead. */
const SCHEME = 'local';

/** The tile URL for the library. Tiles of downloaded countries are read from their archive. */
export const toTileUrl = ({addProtocol}: Library, url: string) => {
  if (!url.startsWith('file://')) return url;
  addProtocol(SCHEME, async ({url: tileUrl}) => {
    const path = tileUrl.slice(`${SCHEME}://`.length);
    const data = await archives.read(path);
    // Only after a 404 does the map enlarge a tile of a lower zoom level instead.
    if (!data) throw Object.assign(new Error(`There is no tile ${path}`), {status: 404});
    return {data};
  });
  return url.replace('file', SCHEME);
};
