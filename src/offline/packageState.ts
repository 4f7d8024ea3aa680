import type {OfflinePackage} from '@/api/offline/types.gen';
import {files} from '@/platform/files';
import type {PackageRow} from './tables';

/** A country that can be downloaded, or already is. */
export type PackageStateItem = Pick<OfflinePackage, 'id' | 'name' | 'lastUpdatedDate'> &
  // Missing for a downloaded country until the service's list contains it.
  Partial<OfflinePackage> &
  DownloadState & {
    /** Why the last download or deletion failed. The phone may still have the country. */
    error?: {errorCode: PackageErrorCode; errorMessage: unknown};
    isDeleting?: boolean;
  };

type DownloadState = {
  isDownloaded?: boolean;
  /** When the country was downloaded, in ISO 8601. */
  downloadUpdateDate?: string;
  /** The size of its files, in bytes. */
  spaceUsed?: number;
  /** Absolute paths. Don't store them: an update of the app can move the folders. */
  tilesDir?: string;
  photosDir?: string;
};

export const PackageErrorCode = {
  INSUFFICIENT_STORAGE: 'INSUFFICIENT_STORAGE',
  DOWNLOAD_FAILED: 'DOWNLOAD_FAILED',
  DELETION_FAILED: 2,
} as const;
export type PackageErrorCode = (typeof PackageErrorCode)[keyof typeof PackageErrorCode];

export type Packages = Record<number, PackageStateItem>;

/**
 * Combines the service's list with the downloaded countries. Without a new list, `known` is used.
 */
export const mergePackages = (
  known: Packages,
  listed: readonly OfflinePackage[] | undefined,
  rows: readonly PackageRow[],
): Packages => {
  const packages: Packages = {};
  for (const item of listed ?? Object.values(known).filter(isListed)) {
    packages[item.id] = transformPackageStateItemToAvailablePackage(item);
  }
  for (const row of rows) packages[row.id] = addStoredFields(packages[row.id], row);
  for (const {id, error, isDeleting} of Object.values(known)) {
    if (packages[id]) Object.assign(packages[id], error && {error}, isDeleting && {isDeleting});
  }
  return packages;
};

/**
 * True if the service's list contains the country. Only then are the URLs of its archives known.
 */
export const isListed = (item: PackageStateItem) => !!item.urlPoiDump;

export const addStoredFields = (
  item: PackageStateItem | undefined,
  row: PackageRow,
): PackageStateItem => {
  const {id, name, lastUpdatedDate, usedSpace, tilesDir, photosDir, boundingBox} = row;
  return {
    ...(item ? transformPackageStateItemToAvailablePackage(item) : {id, name, lastUpdatedDate}),
    downloadUpdateDate: lastUpdatedDate,
    spaceUsed: usedSpace,
    isDownloaded: true,
    tilesDir: files.baseDir + tilesDir,
    photosDir: files.baseDir + photosDir,
    boundingBox,
  };
};

/** Keeps only the fields that come from the service's list. */
export const transformPackageStateItemToAvailablePackage = ({
  id,
  urlPoiDump,
  lastUpdatedDate,
  approximateFileSizeInKb,
  urlTileZip,
  urlGeolocationDump,
  urlPhotosZip,
  name,
  code,
  boundingBox,
}: PackageStateItem): PackageStateItem => ({
  id,
  urlPoiDump,
  lastUpdatedDate,
  approximateFileSizeInKb,
  urlTileZip,
  urlGeolocationDump,
  urlPhotosZip,
  name,
  code,
  boundingBox,
});
