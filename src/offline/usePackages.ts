import {useStore} from 'react-redux';
import {createSelector} from 'reselect';
import type {RootState} from '@/core/store/draftReducer';
import {useBoundDispatch, useSelector} from '@/core/store/hooks';
import {downloadPackage, getIsInitialized, getPackages, refreshPackages} from './offlineSlice';
import {getAllPackages} from './packages';
import type {PackageStateItem} from './packageState';

/** The countries that can be taken along and those on the phone, by name. */
export const usePackages = (): readonly PackageStateItem[] => useSelector(getSorted);

/** Every card of a site asks: they are sorted once for all. */
const getSorted = createSelector([getPackages], (packages) =>
  [...packages].sort((a, b) => a.name.localeCompare(b.name)),
);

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
