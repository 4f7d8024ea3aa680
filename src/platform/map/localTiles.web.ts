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
    // Only for this answer does the map look for a coarser tile and enlarge it.
    if (!data) throw Object.assign(new Error(`There is no tile ${path}`), {status: 404});
    return {data};
  });
  return url.replace('file', SCHEME);
};
