import Supercluster from 'supercluster';
import type {LocationMapHolder} from '@/api/search/types.gen';
import type {Box, Site} from '../world/model';
import {toMarker} from './records';

/** Groups sites whose pins would overlap on a phone that shows this box. */
export const clusterSites = (sites: readonly Site[], box: Box): Required<LocationMapHolder> => {
  const zoom = zoomOf(box);
  // Groups all sites, not only those in the box: clusters must not change while the map moves.
  const found = new Supercluster<Site>({
    radius: PIN_WIDTH,
    minZoom: Math.min(zoom, MAX_CLUSTER_ZOOM + 1),
    maxZoom: Math.min(zoom, MAX_CLUSTER_ZOOM),
  })
    .load(
      sites.map((site) => ({
        type: 'Feature',
        geometry: {type: 'Point', coordinates: [site.lon, site.lat]},
        properties: site,
      })),
    )
    .getClusters([box.west, box.south, box.east, box.north], zoom);

  const response: Required<LocationMapHolder> = {clusters: [], markers: []};
  for (const {properties, geometry} of found) {
    const [lon, lat] = geometry.coordinates.map((degrees) => Number(degrees.toFixed(5)));
    if ('cluster' in properties) {
      const {cluster_id, point_count} = properties;
      response.clusters.push({id: `${cluster_id}`, total: point_count, center: {lat, lon}});
    } else response.markers.push(toMarker(properties));
  }
  return response;
};

/** The zoom at which the box fills a phone from side to side. */
const zoomOf = ({west, east}: Box) => {
  const share = Math.max(east - west, MIN_BOX_WIDTH) / 360;
  return Math.max(0, Math.round(Math.log2(PHONE_WIDTH / TILE_WIDTH / share)));
};

/** In points, like the two below. */
const PIN_WIDTH = 44;
const PHONE_WIDTH = 390;
const TILE_WIDTH = 512;
/** In degrees. */
const MIN_BOX_WIDTH = 0.0001;
/** Above this zoom, sites are never grouped, not even at the same position. */
const MAX_CLUSTER_ZOOM = 16;
