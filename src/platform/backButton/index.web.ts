import {useCallback, useEffect, useRef} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import {addLayer} from '../modal/layerHistory';
import type {UseBackButton} from './types';

/** The result of `close` is ignored, because the browser has already gone back. */
export const useBackButton: UseBackButton = (close) => {
  const latest = useRef(close);
  useEffect(() => {
    latest.current = close;
  });
  useFocusEffect(useCallback(() => addLayer(() => latest.current), []));
};
