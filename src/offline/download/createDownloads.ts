import {buffers, channel, type Task} from 'redux-saga';
import {all, call, fork, join, put, select, spawn, take} from 'typed-redux-saga';
import {isDiskFull} from '@/platform/files/isDiskFull';
import {
  cancelDownloadSuccess,
  cancellingDownload,
  getPackage,
  onDownloadError,
  onDownloadProgressUpdate,
  onDownloadSuccess,
} from '../offlineSlice';
import {PackageErrorCode, type PackageStateItem} from '../packageState';
import {fetchAndPopulateData} from './fetchAndPopulateData';
import {InsufficientStorageError} from './InsufficientStorageError';
import {cleanUpPackage} from './packageFiles';

/** Downloads several countries in parallel, but never the same country twice at a time. */
export const createDownloads = () => {
  const running = new Map<number, {controller: AbortController; task: Task}>();

  function* start(offlinePackage: PackageStateItem) {
    const {id} = offlinePackage;
    if (running.has(id) || (yield* select(getPackage, {id}))?.isDeleting) return;
    const controller = new AbortController();
    const task = yield* fork(download, offlinePackage, controller.signal);
    running.set(id, {controller, task});
    yield* put(onDownloadProgressUpdate([{id, progress: 0}]));
    yield* join(task);
    running.delete(id);
  }

  /**
   * Cancels a download and waits until it has stopped. A country that was already complete stays.
   */
  function* end(id: number) {
    const download = running.get(id);
    if (!download) return;
    yield* put(cancellingDownload(id));
    download.controller.abort();
    yield* join(download.task);
  }

  function* endAll() {
    yield* all([...running.keys()].map((id) => call(end, id)));
  }
  return {start, end, endAll};
};

function* download(offlinePackage: PackageStateItem, signal: AbortSignal) {
  const {id} = offlinePackage;
  const progressChannel = channel<number>(buffers.expanding());
  yield* fork(function* () {
    while (true)
      yield* put(onDownloadProgressUpdate([{id, progress: yield* take(progressChannel)}]));
  });
  try {
    const onProgress = (progress: number) => progressChannel.put(progress);
    const row = yield* call(fetchAndPopulateData, offlinePackage, {signal, onProgress});
    yield* put(row ? onDownloadSuccess(row) : cancelDownloadSuccess(id));
    // Only now, because the map used the files of the older version until `onDownloadSuccess`.
    if (row) yield* spawn(cleanUpPackage, id);
  } catch (error) {
    const code =
      error instanceof InsufficientStorageError || isDiskFull(error)
        ? PackageErrorCode.INSUFFICIENT_STORAGE
        : PackageErrorCode.DOWNLOAD_FAILED;
    yield* put(onDownloadError(id, code, (error as Error).message));
  } finally {
    progressChannel.close();
  }
}
