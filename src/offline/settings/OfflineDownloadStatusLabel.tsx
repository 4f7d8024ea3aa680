import {useIntl} from '@/i18n/IntlProvider';
import {Paragraph} from '@/ui/text/Paragraph';
import {colors} from '@/ui/theme/palette';
import {PackageErrorCode} from '../packageState';
import {usePackage} from '../usePackage';

/** What is going on with a country, or how large it is. */
export const OfflineDownloadStatusLabel = ({packageId}: {packageId: number}) => (
  <Paragraph isSmall isLocalized style={grey}>
    {useStatus(packageId)}
  </Paragraph>
);

const grey = {color: colors.neutral40};

/** Once unpacked and in the database, a country takes more room than its archives. */
const DATABASE_KB = 2000;

function useStatus(packageId: number) {
  const {formatMessage, formatNumber} = useIntl();
  const [item, isDownloading, progress = 0] = usePackage(packageId);
  const {approximateFileSizeInKb: size, isDownloaded, isDeleting, error} = item ?? {};
  const inMegabytes = (kilobytes = 1024) => ({
    total: formatNumber(kilobytes / 1024, {minimumFractionDigits: 2, maximumFractionDigits: 2}),
  });
  if (isDeleting) return formatMessage('offline.deleting');
  if (isDownloading) return formatMessage('offline.downloading', {progress: Math.floor(progress)});
  if (error?.errorCode === PackageErrorCode.INSUFFICIENT_STORAGE) {
    return formatMessage('offline.downloading-failed.insufficient-storage');
  }
  if (error) return formatMessage('offline.downloading-failed');
  return isDownloaded
    ? formatMessage('offline.downloaded', inMegabytes(size && size + DATABASE_KB))
    : formatMessage('offline.download-file-size', inMegabytes(size));
}
