import {useCallback, useRef} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import type {MapSheetHandle} from '@/ui/overlays/MapSheet';

/** In ms. A sheet that opens while the screen is still appearing would stay hidden. */
const DELAY = 100;

/** Keeps a map's sheet open while the screen is focused and `isHidden` is false. */
export function useMapSheet(isHidden: boolean) {
  const sheet = useRef<MapSheetHandle>(null);
  useFocusEffect(
    useCallback(() => {
      if (isHidden) return undefined;
      const shown = sheet.current;
      const timer = setTimeout(() => shown?.present(), DELAY);
      return () => {
        clearTimeout(timer);
        shown?.dismiss();
      };
    }, [isHidden]),
  );
  return sheet;
}
