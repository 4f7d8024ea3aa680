import {useCallback} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import {useMapStore} from '@/map/MapContext';
import type {Coordinate, MarkerItem} from '@/map/mapState';

/**
 * Puts markers onto the map of a page, and moves it until all of `frame` shows: anew with other
 * lists, and whenever the traveller comes back to the page.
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

/** Whole pins, which stand above their places, between the page's buttons and the dots of its photos. */
const aroundPins = {top: 112, right: 20, bottom: 44, left: 20};
