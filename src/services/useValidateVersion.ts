import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {IS_IOS} from '@/core/platformFlags';
import {useMinimalAppVersion} from '@/core/remoteFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {device} from '@/platform/device';
import {alert} from '@/platform/dialogs';
import {links} from '@/platform/links';
import {isLowerVersion} from './versions';

/** If an update is required, `validateVersion` never settles, so the app's start ends there. */
export function useValidateVersion() {
  const minimalVersion = useMinimalAppVersion();
  const {formatMessage} = useIntl();

  const validateVersion = useStableCallback(async () => {
    if (!needsUpdate(minimalVersion)) return;
    const update = formatMessage('app.update.alert.update');
    const showUpdateDialog = () =>
      alert(
        update,
        formatMessage('app.update.alert.description'),
        [{text: update, onPress: leaveForStore}],
        {cancelable: false},
      );
    // Asks again: the button closes the dialog, but the traveller may return without an update.
    const leaveForStore = () => {
      openStorePage();
      showUpdateDialog();
    };
    showUpdateDialog();
    await new Promise(() => {});
  });
  return {validateVersion};
}

const needsUpdate = (minimalVersion: string) => {
  try {
    return isLowerVersion(device.appVersion(), minimalVersion);
  } catch (error) {
    log.error('Error validating version:', error);
    throw error;
  }
};

/** Without the id, which Apple assigns at publication, the link opens the store's start page. */
const getStoreUrl = () => {
  const appleId = process.env.EXPO_PUBLIC_APP_STORE_ID;
  if (IS_IOS) return `https://apps.apple.com/${appleId ? `app/id${appleId}` : ''}`;
  return `https://play.google.com/store/apps/details?id=${device.applicationId()}`;
};

const openStorePage = () => {
  links.openUrl(getStoreUrl()).catch((error: unknown) => log.error('An error occurred', error));
};
