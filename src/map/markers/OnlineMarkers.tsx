import {useMemo} from 'react';
import {useIsFocused} from '@react-navigation/native';
import {useMemoizedValue} from '@/core/hooks/useMemoizedValue';
import {useClusters, useMarkers} from '../MapContext';
import {SiteLayers} from './SiteLayers';
import type {MarkerHandlers} from './types';

/** Pins and clusters from the search service. Pins don't change while another screen is open. */
export function OnlineMarkers(handlers: MarkerHandlers) {
  const {markers} = useMarkers();
  const {clusters} = useClusters();
  const isFocused = useIsFocused();
  const pins = useMemoizedValue(markers, [isFocused && markers]);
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
  return <SiteLayers pins={pins} bubbles={bubbles} {...handlers} />;
}
