import type {ErrorEvent, Tile} from 'maplibre-gl';
import type {GlMap} from './library';

/** In milliseconds, until a tile that didn't come is asked for again. */
const PAUSE = 3000;

/**
 * Fills the holes that a bad connection leaves: the library would keep them until somebody moves the
 * map. Without a listener it also writes the address of each tile to the console, keys included.
 */
export const repeatTiles = (map: GlMap) => {
  map.on('error', ({error, tile, sourceId}: ErrorEvent & {tile?: Tile; sourceId?: string}) => {
    const {status} = error as {status?: number};
    if (!tile || !sourceId) {
      // Requests fail in any bad connection; all else is a fault of ours.
      if (status === undefined) reportError(error);
      return;
    }
    // What is refused stays so, and tiles that were to lie on the phone won't appear there.
    if (status !== 0 && !(status && status >= 500)) return;
    setTimeout(() => {
      if (map.style?.getSource(sourceId)) map.refreshTiles(sourceId, [tile.tileID.canonical]);
    }, PAUSE);
  });
};
