import {useMemo, type PropsWithChildren} from 'react';
import {RecordsContext, type LocationRecords} from './useLocationBySitecode';

type Props = PropsWithChildren<Pick<LocationRecords, 'poiV1' | 'poiV2'>>;

/** Hands the records of a page's site down to its parts. */
export function LocationRecordsProvider({poiV1, poiV2, children}: Props) {
  const useRecords = useMemo(() => {
    const records = {poiV1, poiV2, isLoading: false, error: undefined};
    return () => records;
  }, [poiV1, poiV2]);
  return <RecordsContext value={useRecords}>{children}</RecordsContext>;
}
