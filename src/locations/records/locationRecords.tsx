import {createContext, useContext, useMemo, type PropsWithChildren} from 'react';
import type {Poi} from '@/api/apiV1/types.gen';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useLocationBySitecode} from './useLocationBySitecode';

/** A site's records from API v1 and API v2. Absent until loaded; offline there is no `poiV2`. */
type LocationRecords = {poiV1?: Poi; poiV2?: LocationResponse};

const LocationRecordsContext = createContext<LocationRecords>({});

/** Provides the site's records to all sections of its page. */
export function LocationRecordsProvider({
  poiV1,
  poiV2,
  children,
}: PropsWithChildren<LocationRecords>) {
  const records = useMemo(() => ({poiV1, poiV2}), [poiV1, poiV2]);
  return <LocationRecordsContext value={records}>{children}</LocationRecordsContext>;
}

/** Loads the records of the site in the route's `sitecode`, and provides them. */
export function RouteLocationRecordsProvider({children}: PropsWithChildren) {
  const {poiV1, poiV2} = useLocationBySitecode(useNavigationParam('sitecode', ''));
  return <LocationRecordsProvider {...{poiV1, poiV2}}>{children}</LocationRecordsProvider>;
}

/** The records from the nearest `LocationRecordsProvider`. */
export const useLocationBySitecodeParam = () => useContext(LocationRecordsContext);
