import {useEffect, useRef, useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStore} from 'react-redux';
import type {RootState} from '@/core/store/draftReducer';
import {useIntl} from '@/i18n/IntlProvider';
import {USER_LOCATION} from '@/map/geometry';
import {useUserLocationPermission} from '@/map/position';
import {getPosition} from '@/map/positionSlice';
import {alert} from '@/platform/dialogs';
import type {SuggestedItem} from './suggestedItem';

/**
 * Passes the traveller's position to `onFound` as a place. Asks for the permission if needed. Reads
 * the position again, because the known one may be from before the last drive.
 */
export function useCurrentLocation(onFound: (place: SuggestedItem) => void) {
  const store = useStore<RootState>();
  const navigation = useNavigation();
  const {formatMessage} = useIntl();
  const {doRequestPermission} = useUserLocationPermission();
  const [isLocating, setIsLocating] = useState(false);
  const isStillMounted = useIsMounted();

  /** Without a new position in time, resolves with the last known one. */
  const readPosition = async () => {
    const previousPosition = getPosition(store.getState());
    try {
      await doRequestPermission();
    } catch {
      return undefined;
    }
    await waitUntil(store, (state) => getPosition(state) !== previousPosition);
    return getPosition(store.getState());
  };

  const locate = async () => {
    if (isLocating) return;
    setIsLocating(true);
    const {latitude: lat, longitude: lon} = (await readPosition()) ?? {};
    if (!isStillMounted()) return;
    setIsLocating(false);
    // The traveller has opened another screen meanwhile. Don't take them away from it.
    if (!navigation.isFocused()) return;
    if (!lat || !lon) {
      alert(
        formatMessage('general.label.error'),
        formatMessage('app.search.currentlocation.failed'),
      );
      return;
    }
    onFound({
      id: USER_LOCATION,
      type: USER_LOCATION,
      title: formatMessage('app.search.currentlocation'),
      location: {lat, lon},
    });
  };
  return {isLocating, locate};
}

/** After the permission was granted, the position arrives a moment later, or never. */
const POSITION_TIMEOUT_MS = 10_000;

const waitUntil = (
  store: ReturnType<typeof useStore<RootState>>,
  isDone: (state: RootState) => boolean,
) =>
  new Promise<void>((resolve) => {
    const stop = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const checkState = () => isDone(store.getState()) && stop();
    const timer = setTimeout(stop, POSITION_TIMEOUT_MS);
    const unsubscribe = store.subscribe(checkState);
    checkState();
  });

const useIsMounted = () => {
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return () => isMounted.current;
};
