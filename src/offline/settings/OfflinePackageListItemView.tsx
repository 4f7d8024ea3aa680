import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import {H4} from '@/ui/text/H4';
import {usePackage} from '../usePackage';
import {OfflineDownloadStatusLabel} from './OfflineDownloadStatusLabel';
import {ToggleListItem} from './ToggleListItem';
import {useIsDeletionLocked} from './useIsDeletionLocked';

/** A country, with a switch that downloads or deletes it. */
export function OfflinePackageListItemView({packageId}: {packageId: number}) {
  const {formatMessage} = useIntl();
  const isLocked = useIsDeletionLocked();
  const [item, isDownloading, , isCancelling, doDownload, doCancel, doDelete] =
    usePackage(packageId);
  if (!item) return null;
  const showFailure = () =>
    alert(
      formatMessage('offline.delete-error-title'),
      formatMessage('offline.delete-error-message'),
    );
  return (
    <ToggleListItem
      label={item.name}
      isChecked={item.isDownloaded}
      isDisabled={item.isDownloaded && isLocked}
      isLoading={isDownloading || isCancelling || item.isDeleting}
      onChange={() => (item.isDownloaded ? void doDelete().catch(showFailure) : doDownload())}
      onCancel={isDownloading && !isCancelling ? doCancel : undefined}
    >
      <H4 isLocalized>{item.name}</H4>
      <OfflineDownloadStatusLabel packageId={packageId} />
    </ToggleListItem>
  );
}
