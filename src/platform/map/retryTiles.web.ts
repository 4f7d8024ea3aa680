import type {ErrorEvent, Tile} from 'maplibre-gl';
import type {GlMap} from './library';

/** In milliseconds, before a failed tile is requested again. */
const RETRY_DELAY_MS = 3000;

/**
 * Requests failed tiles again. The library does so only when the map is moved. Without an error
 * listener, it also logs the URL of each failed tile, which contains API keys.
 */
export const retryTiles = (map: GlMap) => {
  map.on('error', ({error, tile, sourceId}: ErrorEvent & {tile?: Tile; sourceId?: string}) => {
    const {status} = error as {status?: number};
    if (!tile || !sourceId) {
      // Failed requests are normal with a bad connection. Other errors are bugs.
      if (status === undefined) reportError(error);
      return;
    }
    // A request that was refused, or a tile that isn't stored on the phone, would fail again.
    if (status !== 0 && !(status && status >= 500)) return;
    setTimeout(() => {
      if (map.style?.getSource(sourceId)) map.refreshTiles(sourceId, [tile.tileID.canonical]);
    }, RETRY_DELAY_MS);
  });
};
