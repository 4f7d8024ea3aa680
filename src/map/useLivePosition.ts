import {useCallback} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import {log} from '@/core/log';
import {useGeolocation} from './position';

/** Keeps the traveller's position up to date while the screen is focused. */
export function useLivePosition() {
  const {doWatchGeolocation, doUnWatchGeolocation} = useGeolocation();
  useFocusEffect(
    useCallback(() => {
      const watch = doWatchGeolocation();
      watch.catch((error) => log.warn('RootSearchMapPage::doWatchGeolocation::error', error));
      return () => {
        watch.then(({token}) => doUnWatchGeolocation(token)).catch(() => {});
      };
    }, [doWatchGeolocation, doUnWatchGeolocation]),
  );
}
