import {
  call,
  delay,
  put,
  putResolve,
  race,
  select,
  spawn,
  takeEvery,
  takeLatest,
} from 'typed-redux-saga';
import {getOfflineCountries} from '@/api/offline';
import {getLocale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {getNetworkInfo, updateNetworkState} from '@/core/network/networkSlice';
import {errorOf, type ActionOf} from '@/core/store/actions';
import {withErrorLogging, takeEveryRequest} from '@/core/store/workflows';
import {createDownloads} from './download/createDownloads';
import {
  cleanUpAllPackages,
  runExclusivelyForPackage,
  removeUnusedFiles,
} from './download/packageFiles';
import {migrateDB} from './migration/migrateDB';
import {
  cancelDownload,
  deleteAllPackages,
  deletePackage,
  deletePackageFail,
  downloadPackage,
  getIsInitialized,
  getPackages,
  initialize,
  initializeSuccess,
  refreshPackages,
} from './offlineSlice';
import * as stored from './packages';

/** Downloads and deletes countries, and knows which are available and which are downloaded. */
export function* offlineWorkflow() {
  const downloads = createDownloads();

  // In parallel, because a replaced request fails: the offline settings, if they are the first page,
  // would show an error as soon as the start of the app sends the same request.
  yield* takeEveryRequest(initialize, function* ({resolve}) {
    yield* call(migrateDB);
    // Shows the downloaded countries first: without a good connection, the list may never arrive.
    yield* loadDownloadedCountries();
    yield* spawn(cleanUpAllPackages);
    const list = yield* fetchPackages();
    yield* put(resolve(list, yield* call(stored.getAllPackages)));
  });
  yield* takeLatest(
    String(refreshPackages),
    withErrorLogging('offline/refresh', onRefreshPackages),
  );
  yield* takeEvery(String(updateNetworkState), function* () {
    yield* put(refreshPackages());
  });

  yield* takeEvery(String(downloadPackage), ({offlinePackage}: ActionOf<typeof downloadPackage>) =>
    downloads.start(offlinePackage),
  );
  yield* takeEveryRequest(cancelDownload, function* ({packageId, resolve}) {
    yield* downloads.end(packageId);
    yield* put(resolve(packageId));
  });
  yield* takeEveryRequest(
    deletePackage,
    function* ({offlinePackage: {id}, resolve}) {
      yield* downloads.end(id);
      yield* call(runExclusivelyForPackage, id, async () => {
        await stored.removePackage(id);
        await removeUnusedFiles(id);
      });
      yield* put(resolve(id));
    },
    ({offlinePackage, reject}, error) => reject(offlinePackage.id, error),
  );
  // Shows the countries that are still stored, so that travellers can try to delete them again.
  yield* takeEvery(
    String(deletePackageFail),
    withErrorLogging('offline/deletion', loadDownloadedCountries),
  );
  yield* takeEveryRequest(deleteAllPackages, function* ({resolve}) {
    yield* race([call(deleteAll, downloads), delay(LOGOUT_TIMEOUT_MS)]);
    yield* put(resolve());
  });
}

/** How long a logout waits for the deletion, which another tab's download can block. */
const LOGOUT_TIMEOUT_MS = 10_000;

function* deleteAll(downloads: ReturnType<typeof createDownloads>) {
  yield* downloads.endAll();
  const packages = (yield* select(getPackages)).filter(({isDownloaded}) => isDownloaded);
  const steps = [
    () => call(stored.deleteAllPackages),
    ...packages.map((item) => () => putResolve(deletePackage(item))),
  ];
  for (const step of steps) {
    try {
      yield* step();
    } catch (failure) {
      log.error('offline//onDeletePackages//error', errorOf(failure));
    }
  }
}

function* loadDownloadedCountries() {
  yield* put(initializeSuccess(undefined, yield* call(stored.getAllPackages)));
}

function* onRefreshPackages() {
  if (!(yield* select(getIsInitialized))) return;
  const list = yield* fetchPackages();
  const rows = yield* call(stored.getAllPackages);
  yield* put(initializeSuccess(list, rows));
}

/** Resolves with undefined if the list can't be fetched. The earlier list then stays. */
function* fetchPackages() {
  if (!(yield* select(getNetworkInfo)).isConnected) return undefined;
  try {
    const locale = yield* select(getLocale);
    const response = yield* call(getOfflineCountries, {headers: {'accept-language': locale}});
    if (!response.data) throw response.error;
    // If the language has changed meanwhile, a newer request fetches the list in that language.
    return locale === (yield* select(getLocale)) ? response.data : undefined;
  } catch (error) {
    log.error('Error on refresh packages', error);
    return undefined;
  }
}
