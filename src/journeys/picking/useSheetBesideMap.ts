import {useCallback, useRef} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import type {MapSheetHandle} from '@/ui/overlays/MapSheet';

/** A sheet that asks for its place while the screen is still coming would stay away. */
const DELAY = 100;

/** The sheet of a map that is there whenever the screen is, unless something else needs its place. */
export function useSheetBesideMap(isInTheWay: boolean) {
  const sheet = useRef<MapSheetHandle>(null);
  useFocusEffect(
    useCallback(() => {
      if (isInTheWay) return undefined;
      const shown = sheet.current;
      const timer = setTimeout(() => shown?.present(), DELAY);
      return () => {
        clearTimeout(timer);
        shown?.dismiss();
      };
    }, [isInTheWay]),
  );
  return sheet;
}
