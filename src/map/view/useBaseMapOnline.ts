import {useEffect} from 'react';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useMapStyle} from '../MapContext';
import {MapStyle} from '../mapState';

/** Going online happens on one map, but all others would stay without their ground. */
export function useBaseMapOnline() {
  const isOffline = useIsOffline();
  const {mapStyle, setMapStyle} = useMapStyle();
  useEffect(() => {
    if (!isOffline && mapStyle === MapStyle.NONE) setMapStyle(MapStyle.STANDARD);
  }, [isOffline, mapStyle, setMapStyle]);
}
