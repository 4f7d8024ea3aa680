import {useWindowDimensions} from 'react-native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useMapStore} from '@/map/MapContext';
import type {Coordinate} from '@/map/mapState';

/** Gives the function that moves the map to some places, between the search field and the sheet. */
export function useShowPoints() {
  const map = useMapStore();
  const {height} = useWindowDimensions();
  return useStableCallback((coordinates: readonly Coordinate[]) => {
    // The sheet covers the lower half.
    const edgePadding = {top: 120, right: 40, bottom: Math.max(300, height / 2), left: 40};
    map.getState().setFitToCoordinates({coordinates, edgePadding, animated: true});
  });
}
