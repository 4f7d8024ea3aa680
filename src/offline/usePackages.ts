import useSWR, {useSWRConfig} from 'swr';
import {getAllPackages} from './packages';
import type {PackageRow} from './tables';

export type OfflinePackage = PackageRow & {isDownloaded: boolean};

const KEY = 'offline/packages';

/** The countries on the phone, by name. Their database opens only for who `isAsking`. */
export function usePackages(isAsking = true): readonly OfflinePackage[] {
  const {data = none} = useSWR(isAsking ? KEY : null, readPackages, {
    revalidateOnFocus: false,
    revalidateOnReconnect: false,
  });
  return data;
}

/** For a decision that cannot do with an empty list while the database is still opening. */
export function useReadPackages() {
  const {mutate} = useSWRConfig();
  return async () =>
    (await mutate(KEY, readPackages(), {revalidate: false, throwOnError: false})) ?? none;
}

const none: OfflinePackage[] = [];

const readPackages = async (): Promise<OfflinePackage[]> => {
  const rows = await getAllPackages();
  return rows
    .map((row) => ({...row, isDownloaded: true}))
    .sort((a, b) => a.name.localeCompare(b.name));
};
