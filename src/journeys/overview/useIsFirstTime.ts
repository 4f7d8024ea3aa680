import {useContext} from 'react';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {AppContext} from '@/core/navigation/AppContext';
import {getItemorDefault, setItem} from '@/core/storage';

/** Introductions that show until the user closes them. Their names are also the storage keys. */
const FirstTimeTypes = {
  journeysDiscover: 'journeysDiscover',
  journeys: 'journeys',
} as const;
export type FirstTimeType = keyof typeof FirstTimeTypes;

/** Stores on the phone which introductions have been closed, for all users together. */
export function useIsFirstTime() {
  const {appData, setAppData} = useContext(AppContext);
  const {firstTimeArrayValues} = appData;
  const isClosed = (flag: FirstTimeType) => firstTimeArrayValues?.includes(flag) ?? false;
  const list = (flags: readonly FirstTimeType[]) =>
    setAppData((known) => ({
      ...known,
      firstTimeArrayValues: [...new Set([...(known.firstTimeArrayValues ?? []), ...flags])],
    }));
  return {
    firstTimeArrayValues,
    /** Finds out whether this introduction was closed in an earlier run. */
    getKeyValue: useStableCallback(async (flag: FirstTimeType) => {
      if (!isClosed(flag)) list((await getItemorDefault(flag, '')) ? [flag] : []);
    }),
    /** Closes this introduction permanently. */
    changeFirstTimeArrayValues: useStableCallback(async (flag: FirstTimeType) => {
      if (isClosed(flag)) return;
      await setItem(flag, flag);
      list([flag]);
    }),
    /** Whether this introduction has been closed already. */
    checkIfFirstTime: isClosed,
  };
}
