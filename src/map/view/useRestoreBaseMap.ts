import {useEffect} from 'react';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useMapStyle} from '../MapContext';
import {MapStyle} from '../mapState';

/** When the app goes online, every map gets its base map back, not only the one in front. */
export function useRestoreBaseMap() {
  const isOffline = useIsOffline();
  const {mapStyle, setMapStyle} = useMapStyle();
  useEffect(() => {
    if (!isOffline && mapStyle === MapStyle.NONE) setMapStyle(MapStyle.STANDARD);
  }, [isOffline, mapStyle, setMapStyle]);
}
