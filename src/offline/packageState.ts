import type {OfflinePackage} from '@/api/offline/types.gen';
import {files} from '@/platform/files';
import type {PackageRow} from './tables';

/** A country that can be taken along, or that the phone has. */
export type PackageStateItem = Pick<OfflinePackage, 'id' | 'name' | 'lastUpdatedDate'> &
  // Absent for a country on the phone as long as no list names it.
  Partial<OfflinePackage> &
  DownloadState & {
    /** Why the last download or deletion failed. The phone may still have the country. */
    error?: {errorCode: PackageErrorCode; errorMessage: unknown};
    isDeleting?: boolean;
  };

type DownloadState = {
  isDownloaded?: boolean;
  /** When the phone's copy was written, as ISO text. */
  downloadUpdateDate?: string;
  /** Bytes of its files. */
  spaceUsed?: number;
  /** Absolute paths, which an update of the app may change. */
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

/** What the service lists, with what the phone has laid over it. Without a new list `known` tells what was listed. */
export const mergePackages = (
  known: Packages,
  listed: readonly OfflinePackage[] | undefined,
  rows: readonly PackageRow[],
): Packages => {
  const packages: Packages = {};
  for (const item of listed ?? Object.values(known).filter(isListed)) {
    packages[item.id] = transformPackageStateItemToAvailablePackage(item);
  }
  for (const row of rows) packages[row.id] = withRow(packages[row.id], row);
  for (const {id, error, isDeleting} of Object.values(known)) {
    if (packages[id]) Object.assign(packages[id], error && {error}, isDeleting && {isDeleting});
  }
  return packages;
};

/** Whether the service offers it: else nobody knows where its archives are. */
export const isListed = (item: PackageStateItem) => !!item.urlPoiDump;

export const withRow = (item: PackageStateItem | undefined, row: PackageRow): PackageStateItem => {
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

/** Of a package only what the service's list says. */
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
