import {useCallback} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import {useMapStore} from '@/map/MapContext';
import type {Coordinate, MarkerItem} from '@/map/mapState';

/**
 * Shows markers on a page's map, and fits the map to `frame`. Does so again when the lists change,
 * and whenever the traveller returns to the page.
 */
export function useMarkersOnMap(markers: readonly MarkerItem[], frame: readonly Coordinate[]) {
  const map = useMapStore();
  useFocusEffect(
    useCallback(() => {
      map.setState({
        markers,
        fitToCoordinates: {coordinates: frame, edgePadding: aroundPins, animated: false},
      });
    }, [map, markers, frame]),
  );
}

/**
 * Keeps whole pins visible between the page's buttons at the top and its photo dots at the bottom.
 */
const aroundPins = {top: 112, right: 20, bottom: 44, left: 20};
