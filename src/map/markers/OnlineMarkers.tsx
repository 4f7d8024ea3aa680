import {useMemo, useState} from 'react';
import {useIsFocused} from '@react-navigation/native';
import {useClusters, useMarkers} from '../MapContext';
import {SiteLayers} from './SiteLayers';
import type {MarkerHandlers} from './types';

/** Pins and clusters from the search service. Pins don't change while another screen is open. */
export function OnlineMarkers(handlers: MarkerHandlers) {
  const {markers} = useMarkers();
  const {clusters} = useClusters();
  const isFocused = useIsFocused();
  /** Set while another screen is open. */
  const [frozenMarkers, setFrozenMarkers] = useState<typeof markers>();
  if (isFocused === !!frozenMarkers) setFrozenMarkers(isFocused ? undefined : markers);
  const bubbles = useMemo(
    () =>
      clusters.map(({id, total, center}) => ({
        id,
        latitude: center.lat,
        longitude: center.lon,
        count: total,
      })),
    [clusters],
  );
  return <SiteLayers pins={frozenMarkers ?? markers} bubbles={bubbles} {...handlers} />;
}
