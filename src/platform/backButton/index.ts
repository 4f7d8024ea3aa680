import {useCallback, useEffect, useRef} from 'react';
import {BackHandler} from 'react-native';
import {useFocusEffect} from '@react-navigation/native';
import type {UseBackButton} from './types';

export const useBackButton: UseBackButton = (close) => {
  const latest = useRef(close);
  useEffect(() => {
    latest.current = close;
  });
  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener(
        'hardwareBackPress',
        () => latest.current() !== false,
      );
      return () => subscription.remove();
    }, []),
  );
};
