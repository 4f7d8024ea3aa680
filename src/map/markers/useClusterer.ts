import {useMemo} from 'react';
import Supercluster from 'supercluster';
import {getZoomFromBoundingBox, markerToGeoJSONFeature, regionToBoundingBox} from '../geometry';
import type {MarkerItem, MapRegion} from '../mapState';
import type {Bubble} from './types';

export type ClusterOptions = {
  /** The size of the map, in points. */
  width: number;
  height: number;
  minZoom: number;
  maxZoom: number;
  /** Pins that are closer together are clustered. In points. */
  radius: number;
  /** The smallest number of pins in a cluster. */
  minPoints: number;
};

type Clusterer = Supercluster<{point_count: 0; marker: MarkerItem}>;
type PinsAndBubbles = {pins: readonly MarkerItem[]; bubbles: readonly Bubble[]};

const NO_MARKERS: PinsAndBubbles = {pins: [], bubbles: []};

/** Rebuilt only for new `markers`. Changed options alone have no effect. */
export const useClusterer = (
  markers: readonly MarkerItem[],
  {minZoom, maxZoom, radius, minPoints}: ClusterOptions,
): Clusterer =>
  useMemo(
    () =>
      new Supercluster<{point_count: 0; marker: MarkerItem}>({
        minZoom,
        maxZoom,
        radius,
        minPoints,
      }).load(markers.map(markerToGeoJSONFeature)),
    // oxlint-disable-next-line react/exhaustive-deps -- see above
    [markers],
  );

/** Includes the region's surroundings, so that pins exist before they scroll into view. */
export const useClusters = (
  clusterer: Clusterer,
  region: MapRegion | undefined,
  {width, height, minZoom, maxZoom}: ClusterOptions,
): PinsAndBubbles =>
  useMemo(() => {
    if (!region) return NO_MARKERS;
    const box = regionToBoundingBox(region);
    const zoom = getZoomFromBoundingBox(box, {width, height, minZoom, maxZoom});
    const pins: MarkerItem[] = [];
    const bubbles: Bubble[] = [];
    for (const {id, geometry, properties} of clusterer.getClusters(box, zoom)) {
      const [longitude, latitude] = geometry.coordinates;
      if ('marker' in properties) pins.push(properties.marker);
      else bubbles.push({id: id!, latitude, longitude, count: properties.point_count});
    }
    return {pins, bubbles};
  }, [clusterer, region, width, height, minZoom, maxZoom]);
