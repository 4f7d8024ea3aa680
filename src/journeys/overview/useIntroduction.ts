import {useEffect, useState} from 'react';
import {log} from '@/core/log';
import {useIsFirstTime, type FirstTimeType} from './useIsFirstTime';

/** Whether to show an introduction. False until the storage has been read, to avoid a flicker. */
export function useIntroduction(flag: FirstTimeType) {
  const {getKeyValue, changeFirstTimeArrayValues, checkIfFirstTime} = useIsFirstTime();
  const [isKnown, setKnown] = useState(false);
  const [isClosed, setClosed] = useState(false);
  useEffect(() => {
    let isMounted = true;
    getKeyValue(flag)
      .then(() => isMounted && setKnown(true))
      .catch((error) => log.warn('An introduction could not be looked up', error));
    return () => {
      isMounted = false;
    };
  }, [flag, getKeyValue]);
  return {
    isShown: isKnown && !isClosed && !checkIfFirstTime(flag),
    close: () => {
      setClosed(true);
      changeFirstTimeArrayValues(flag).catch((error) =>
        log.warn('An introduction could not be closed for good', error),
      );
    },
  };
}
