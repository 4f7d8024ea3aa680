import {useEffect} from 'react';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useMapStyle} from '../MapContext';
import {MapStyle} from '../mapState';

/** Going online happens on one map, but all others would stay without their ground. */
export function useBaseMapOnline() {
  const isOffline = useNetworkInfo().mode === NetworkMode.OFFLINE;
  const {mapStyle, setMapStyle} = useMapStyle();
  useEffect(() => {
    if (!isOffline && mapStyle === MapStyle.NONE) setMapStyle(MapStyle.STANDARD);
  }, [isOffline, mapStyle, setMapStyle]);
}
