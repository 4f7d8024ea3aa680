import {useStore} from 'react-redux';
import {createSelector} from 'reselect';
import type {RootState} from '@/core/store/draftReducer';
import {useBoundDispatch, useSelector} from '@/core/store/hooks';
import {downloadPackage, getIsInitialized, getPackages, refreshPackages} from './offlineSlice';
import {getAllPackages} from './packages';
import type {PackageStateItem} from './packageState';

/** All available and downloaded countries, sorted by name. */
export const usePackages = (): readonly PackageStateItem[] => useSelector(getSorted);

/** Memoized, because every card of a site uses this list. */
const getSorted = createSelector([getPackages], (packages) =>
  [...packages].sort((a, b) => a.name.localeCompare(b.name)),
);

/** Downloads several countries, or their newer versions. */
export function useMultiplePackageDownload() {
  const download = useBoundDispatch(downloadPackage);
  return (packages: readonly PackageStateItem[]) => packages.forEach((each) => download(each));
}

/** Fetches the list again, for example after a change of language. */
export const useRefreshOfflinePackages = () => useBoundDispatch(refreshPackages);

/** For decisions that can't wait until the store knows the downloaded countries. */
export function useHasCountries() {
  const store = useStore<RootState>();
  return async () => {
    const state = store.getState();
    if (getIsInitialized(state)) return getPackages(state).some(({isDownloaded}) => isDownloaded);
    const rows = await getAllPackages().catch(() => []);
    return rows.length > 0;
  };
}
