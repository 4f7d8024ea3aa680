import {useCallback} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import {useMapStore} from '@/map/MapContext';
import type {Coordinate, EdgePadding, MarkerItem} from '@/map/mapState';

/**
 * Puts markers onto the map of a page, and moves it until all of `frame` shows: anew with other
 * lists, and whenever the traveller comes back to the page. `edgePadding` is that of the map unless given.
 */
export function useMarkersOnMap(
  markers: readonly MarkerItem[],
  frame: readonly Coordinate[],
  edgePadding?: EdgePadding,
) {
  const map = useMapStore();
  useFocusEffect(
    useCallback(() => {
      map.setState({
        markers,
        fitToCoordinates: {coordinates: frame, edgePadding, animated: false},
      });
    }, [map, markers, frame, edgePadding]),
  );
}
