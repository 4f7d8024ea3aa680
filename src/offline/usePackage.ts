import {useBoundDispatch, useSelectorWithProps} from '@/core/store/hooks';
import {
  cancelDownload,
  deletePackage,
  downloadPackage,
  getPackage,
  getPendingPackages,
} from './offlineSlice';

/** A country, the state of its download, and callbacks to download, cancel and delete it. */
export function usePackage(id: number) {
  const item = useSelectorWithProps(getPackage, {id}, [id]);
  const pending = useSelectorWithProps(getPendingPackages, {id}, [id]);
  const doDownload = useBoundDispatch(downloadPackage);
  const doCancel = useBoundDispatch(cancelDownload);
  const doDelete = useBoundDispatch(deletePackage);
  return [
    item,
    pending?.isDownloading ?? false,
    pending?.progress,
    pending?.isCancelling ?? false,
    () => {
      if (item) doDownload(item);
    },
    () => void doCancel(id),
    /** Rejects when the country could not be deleted. */
    async () => {
      if (item) await doDelete(item);
    },
  ] as const;
}
