import {createContext, useContext, useMemo, type PropsWithChildren} from 'react';
import type {Poi} from '@/api/apiV1/types.gen';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useLocationBySitecode} from './useLocationBySitecode';

/** A site as API v1 and API v2 have it. Each is absent until it has come, and the second one offline. */
type LocationRecords = {poiV1?: Poi; poiV2?: LocationResponse};

const Context = createContext<LocationRecords>({});

/** Hands the records of a page's site down to its parts. */
export function LocationRecordsProvider({
  poiV1,
  poiV2,
  children,
}: PropsWithChildren<LocationRecords>) {
  const records = useMemo(() => ({poiV1, poiV2}), [poiV1, poiV2]);
  return <Context value={records}>{children}</Context>;
}

/** The same for the site that the route names. */
export function RecordsOfRoute({children}: PropsWithChildren) {
  const {poiV1, poiV2} = useLocationBySitecode(useNavigationParam('sitecode', ''));
  return <LocationRecordsProvider {...{poiV1, poiV2}}>{children}</LocationRecordsProvider>;
}

/** The records of the site that the page around is about. */
export const useLocationBySitecodeParam = () => useContext(Context);
