import Supercluster from 'supercluster';
import type {LocationMapHolder} from '@/api/search/types.gen';
import type {Box, Site} from '../world/model';
import {toMarker} from './records';

/** Groups sites whose pins would overlap on a phone that shows this box. */
export const clusterSites = (sites: readonly Site[], box: Box): Required<LocationMapHolder> => {
  const zoom = zoomOf(box);
  // Groups all sites, not only those in the box: clusters must not change while the map moves.
  const found = new Supercluster<Site>({
    radius: PIN,
    minZoom: Math.min(zoom, LAST_ZOOM + 1),
    maxZoom: Math.min(zoom, LAST_ZOOM),
  })
    .load(
      sites.map((site) => ({
        type: 'Feature',
        geometry: {type: 'Point', coordinates: [site.lon, site.lat]},
        properties: site,
      })),
    )
    .getClusters([box.west, box.south, box.east, box.north], zoom);

  const answer: Required<LocationMapHolder> = {clusters: [], markers: []};
  for (const {properties, geometry} of found) {
    const [lon, lat] = geometry.coordinates.map((degrees) => Number(degrees.toFixed(5)));
    if ('cluster' in properties) {
      const {cluster_id, point_count} = properties;
      answer.clusters.push({id: `${cluster_id}`, total: point_count, center: {lat, lon}});
    } else answer.markers.push(toMarker(properties));
  }
  return answer;
};

/** The zoom at which the box fills a phone from side to side. */
const zoomOf = ({west, east}: Box) => {
  const share = Math.max(east - west, SMALLEST) / 360;
  return Math.max(0, Math.round(Math.log2(PHONE / TILE / share)));
};

/** In points, like the two below. */
const PIN = 44;
const PHONE = 390;
const TILE = 512;
/** In degrees. */
const SMALLEST = 0.0001;
/** Above this zoom, sites are never grouped, not even at the same position. */
const LAST_ZOOM = 16;
