import {useMapRegion, useMarkers} from '../MapContext';
import {SiteLayers} from './SiteLayers';
import type {MarkerHandlers} from './types';
import {useClusterer, useClusters, type ClusterOptions} from './useClusterer';

type Props = MarkerHandlers & Omit<ClusterOptions, 'minPoints'>;

/** The sites of downloaded countries, clustered on the phone. */
export function OfflineMarkers({onPinPress, onClusterPress, ...size}: Props) {
  const {markers} = useMarkers();
  const {region} = useMapRegion();
  const options = {...size, minPoints: 10};
  const clusterer = useClusterer(markers, options);
  const found = useClusters(clusterer, region, options);
  return <SiteLayers {...found} onPinPress={onPinPress} onClusterPress={onClusterPress} />;
}
