import {useIntl} from '@/i18n/IntlProvider';
import {Paragraph} from '@/ui/text/Paragraph';
import {colors} from '@/ui/theme/palette';
import {PackageErrorCode} from '../packageState';
import {usePackage} from '../usePackage';

/** Shows the state of a country's download, or its size. */
export function OfflineDownloadStatusLabel({packageId}: {packageId: number}) {
  const {text, isFailure} = useStatus(packageId);
  return (
    <Paragraph isSmall isLocalized style={{color: isFailure ? colors.orange : colors.neutral40}}>
      {text}
    </Paragraph>
  );
}

/** Added to the archives' size, because the database takes space, too. */
const DATABASE_KB = 2000;

function useStatus(packageId: number): {text: string; isFailure?: boolean} {
  const {formatMessage, formatNumber} = useIntl();
  const [item, isDownloading, progress = 0] = usePackage(packageId);
  const {approximateFileSizeInKb, spaceUsed = 0, isDownloaded, isDeleting, error} = item ?? {};
  // Offline, the service's list, which has this size, may be missing.
  const size = approximateFileSizeInKb ?? spaceUsed / 1024;
  const inMegabytes = (kilobytes: number) => ({
    total: formatNumber(kilobytes / 1024, {minimumFractionDigits: 2, maximumFractionDigits: 2}),
  });
  if (isDeleting) return {text: formatMessage('offline.deleting')};
  if (isDownloading) {
    return {text: formatMessage('offline.downloading', {progress: Math.floor(progress)})};
  }
  if (error) {
    const isFull = error.errorCode === PackageErrorCode.INSUFFICIENT_STORAGE;
    const reason = isFull ? '.insufficient-storage' : '';
    // After a failed update, the text doesn't say "try again": the switch would delete the country.
    const isUpdate = isDownloaded && error.errorCode !== PackageErrorCode.DELETION_FAILED;
    const attempt = isUpdate ? 'updating' : 'downloading';
    return {text: formatMessage(`offline.${attempt}-failed${reason}`), isFailure: true};
  }
  return {
    text: isDownloaded
      ? formatMessage('offline.downloaded', inMegabytes(size + DATABASE_KB))
      : formatMessage('offline.download-file-size', inMegabytes(size)),
  };
}
