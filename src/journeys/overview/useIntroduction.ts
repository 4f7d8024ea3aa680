import {useEffect, useState} from 'react';
import {log} from '@/core/log';
import {useIsFirstTime, type FirstTimeType} from './useIsFirstTime';

/** Whether to show an introduction. False until the storage has been read, to avoid a flicker. */
export function useIntroduction(flag: FirstTimeType) {
  const {getKeyValue, changeFirstTimeArrayValues, checkIfFirstTime} = useIsFirstTime();
  const [isLoaded, setLoaded] = useState(false);
  const [isClosed, setClosed] = useState(false);
  useEffect(() => {
    getKeyValue(flag)
      .then(() => setLoaded(true))
      .catch((error) => {
        log.warn('It could not be read whether an introduction was closed', error);
        // Help with planning is better shown twice than never.
        setLoaded(flag === 'journeys');
      });
  }, [flag, getKeyValue]);
  return {
    isShown: isLoaded && !isClosed && !checkIfFirstTime(flag),
    close: () => {
      setClosed(true);
      changeFirstTimeArrayValues(flag).catch((error) =>
        log.warn('It could not be stored that an introduction was closed', error),
      );
    },
  };
}
