import {useMemo} from 'react';
import {useStore} from 'react-redux';
import type {RootState} from '@/core/store/draftReducer';
import {useBoundDispatch, useSelector} from '@/core/store/hooks';
import {downloadPackage, getIsInitialized, getPackages, refreshPackages} from './offlineSlice';
import {getAllPackages} from './packages';
import type {PackageStateItem} from './packageState';

/** The countries that can be taken along and those on the phone, by name. */
export function usePackages(): readonly PackageStateItem[] {
  const packages = useSelector(getPackages);
  return useMemo(() => packages.toSorted((a, b) => a.name.localeCompare(b.name)), [packages]);
}

/** Takes several countries along, or newer versions of them. */
export function useMultiplePackageDownload() {
  const download = useBoundDispatch(downloadPackage);
  return (packages: readonly PackageStateItem[]) => packages.forEach((each) => download(each));
}

/** Asks for the list anew, as after a change of language. */
export const useRefreshOfflinePackages = () => useBoundDispatch(refreshPackages);

/** For a decision that can't wait until the app has read its countries after the start. */
export function useHasCountries() {
  const store = useStore<RootState>();
  return async () => {
    const state = store.getState();
    if (getIsInitialized(state)) return getPackages(state).some(({isDownloaded}) => isDownloaded);
    const rows = await getAllPackages().catch(() => []);
    return rows.length > 0;
  };
}
