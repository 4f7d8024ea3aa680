import {createSelector} from 'reselect';
import type {OfflinePackage} from '@/api/offline/types.gen';
import {
  createActionDomain,
  createActions,
  createResolvableActionsDomain,
  type ActionOf,
} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';
import {getPropSelector} from '@/core/store/selectors';
import {
  mergePackages,
  PackageErrorCode,
  transformPackageStateItemToAvailablePackage,
  addStoredFields,
  type Packages,
  type PackageStateItem,
} from './packageState';
import type {PackageRow} from './tables';

export type PendingPackageState = {
  /** A download is running and hasn't been cancelled. */
  isDownloading: boolean;
  /** The download was cancelled, but hasn't stopped yet. */
  isCancelling: boolean;
  /** In percent, from 0 to 99, with fractions. */
  progress?: number;
};

type OfflineState = {
  offlinePackages: Packages;
  pendingPackages: Record<number, PendingPackageState>;
  /** Whether the downloaded countries have been read from the database. */
  hasInitialized: boolean;
};

const createRequest = createResolvableActionsDomain('offline');
const none = () => ({});
const reject = (error: unknown) => ({error});
const withPackageId = (packageId: number) => ({packageId});

export const [initialize, initializeSuccess, initializeFail] = createRequest('initialize', {
  init: none,
  /** If `availablePackages` is undefined, the earlier list stays. */
  resolve: (
    availablePackages: readonly OfflinePackage[] | undefined,
    downloadedPackages: readonly PackageRow[],
  ) => ({availablePackages, downloadedPackages}),
  reject,
});
/** Resolves when the download has stopped. A country that was already complete stays. */
export const [cancelDownload, cancelDownloadSuccess, cancelDownloadFail] = createRequest(
  'cancelDownload',
  {init: withPackageId, resolve: withPackageId, reject},
);
export const [deletePackage, deletePackageSuccess, deletePackageFail] = createRequest(
  'deletePackage',
  {
    init: (offlinePackage: PackageStateItem) => ({offlinePackage}),
    resolve: withPackageId,
    reject: (packageId: number, error: unknown) => ({packageId, error}),
  },
);
/** Also cancels running downloads. It always succeeds, so that it never blocks a logout. */
export const [deleteAllPackages, deleteAllPackagesSuccess, deleteAllPackagesFail] = createRequest(
  'deleteAllPackages',
  {init: none, resolve: none, reject},
);

export const {
  downloadPackage,
  cancellingDownload,
  onDownloadProgressUpdate,
  onDownloadSuccess,
  onDownloadError,
} = createActions('offline', {
  /** Downloads a country or its newer version. Ignored while it is being downloaded or deleted. */
  downloadPackage: (offlinePackage: PackageStateItem) => ({offlinePackage}),
  cancellingDownload: withPackageId,
  onDownloadProgressUpdate: (updatedPackages: readonly {id: number; progress: number}[]) => ({
    updatedPackages,
  }),
  onDownloadSuccess: (row: PackageRow) => ({row}),
  onDownloadError: (packageId: number, errorCode: PackageErrorCode, errorMessage: string) => ({
    packageId,
    errorCode,
    errorMessage,
  }),
});
/** Fetches the list of available countries again. Ignored before `initializeSuccess`. */
export const refreshPackages = createActionDomain('offline')('onRefreshPackages', none);

const notDownloading = {isDownloading: false, isCancelling: false};

/** After a failed or cancelled download, the stored version of the country stays available. */
export const reducer = createDraftReducer<OfflineState>(
  'offline',
  {
    [String(initializeSuccess)]: (draft, action: ActionOf<typeof initializeSuccess>) => {
      const {availablePackages, downloadedPackages} = action;
      draft.offlinePackages = mergePackages(
        draft.offlinePackages,
        availablePackages,
        downloadedPackages,
      );
      draft.hasInitialized = true;
    },
    [String(onDownloadProgressUpdate)]: (
      {offlinePackages, pendingPackages},
      {updatedPackages}: ActionOf<typeof onDownloadProgressUpdate>,
    ) => {
      for (const {id, progress} of updatedPackages) {
        const isCancelling = !!pendingPackages[id]?.isCancelling;
        pendingPackages[id] = {isDownloading: !isCancelling, isCancelling, progress};
        delete offlinePackages[id]?.error;
      }
    },
    [String(cancellingDownload)]: ({pendingPackages}, {packageId}: PackageAction) => {
      const {progress} = pendingPackages[packageId] ?? {};
      pendingPackages[packageId] = {isDownloading: false, isCancelling: true, progress};
    },
    [String(cancelDownloadSuccess)]: ({pendingPackages}, {packageId}: PackageAction) => {
      pendingPackages[packageId] = {...pendingPackages[packageId], ...notDownloading};
    },
    [String(onDownloadError)]: (
      {offlinePackages, pendingPackages},
      {packageId, errorCode, errorMessage}: ActionOf<typeof onDownloadError>,
    ) => {
      const item = offlinePackages[packageId];
      if (item) item.error = {errorCode, errorMessage};
      pendingPackages[packageId] = {...pendingPackages[packageId], ...notDownloading};
    },
    [String(onDownloadSuccess)]: (
      {offlinePackages, pendingPackages},
      {row}: ActionOf<typeof onDownloadSuccess>,
    ) => {
      offlinePackages[row.id] = addStoredFields(offlinePackages[row.id], row);
      pendingPackages[row.id] = {...pendingPackages[row.id], ...notDownloading};
    },
    [String(deletePackage)]: (
      {offlinePackages},
      {offlinePackage: {id}}: ActionOf<typeof deletePackage>,
    ) => {
      if (offlinePackages[id]) offlinePackages[id].isDeleting = true;
    },
    [String(deletePackageSuccess)]: ({offlinePackages}, {packageId: id}: PackageAction) => {
      const item = offlinePackages[id];
      if (item) offlinePackages[id] = transformPackageStateItemToAvailablePackage(item);
    },
    [String(deletePackageFail)]: (
      {offlinePackages},
      {packageId: id, error: errorMessage}: ActionOf<typeof deletePackageFail>,
    ) => {
      const item = offlinePackages[id];
      if (!item) return;
      offlinePackages[id] = {
        ...transformPackageStateItemToAvailablePackage(item),
        error: {errorCode: PackageErrorCode.DELETION_FAILED, errorMessage},
      };
    },
  },
  {offlinePackages: {}, pendingPackages: {}, hasInitialized: false},
);
type PackageAction = ActionOf<typeof cancellingDownload>;

const getState = getSlice(reducer);
const getOfflinePackageMap = (state: RootState) => getState(state).offlinePackages;
export const getPackages = createSelector([getOfflinePackageMap], (packages) =>
  Object.values(packages),
);
const getPendingPackagesMap = (state: RootState) => getState(state).pendingPackages;
export const getIsInitialized = (state: RootState) => getState(state).hasInitialized;

const getId = getPropSelector<number>('id');
type Props = {id: number};
export const getPackage = (state: RootState, props: Props): PackageStateItem | undefined =>
  getOfflinePackageMap(state)[getId(state, props)];
export const getPendingPackages = (
  state: RootState,
  props: Props,
): PendingPackageState | undefined => getPendingPackagesMap(state)[getId(state, props)];
