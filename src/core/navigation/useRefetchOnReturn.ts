import {useCallback, useRef} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import {useStableCallback} from '../hooks/useStableCallback';

/** Calls `refetch` when the traveller comes back to the screen, but not when the screen opens. */
export function useRefetchOnReturn(refetch: () => unknown) {
  const hasOpened = useRef(false);
  const refetchLatest = useStableCallback(refetch);
  useFocusEffect(
    useCallback(() => {
      if (hasOpened.current) refetchLatest();
      hasOpened.current = true;
    }, [refetchLatest]),
  );
}
