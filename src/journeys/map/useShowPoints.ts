import {useWindowDimensions} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useMapStore} from '@/map/MapContext';
import type {Coordinate} from '@/map/mapState';

/** Returns a function that fits the map to some points, between the search field and the sheet. */
export function useShowPoints() {
  const map = useMapStore();
  const {height} = useWindowDimensions();
  const {top} = useSafeAreaInsets();
  return useStableCallback((coordinates: readonly Coordinate[]) => {
    // Pins stand above their places, and the sheet covers the lower half.
    const edgePadding = {
      top: top + 166,
      right: 40,
      bottom: Math.max(300, height / 2 + 16),
      left: 40,
    };
    map.getState().setFitToCoordinates({coordinates, edgePadding, animated: true});
  });
}
