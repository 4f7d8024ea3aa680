import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useMinimalAppVersion} from '@/core/remoteFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {device} from '@/platform/device';
import {alert} from '@/platform/dialogs';
import {openStorePage} from './openStorePage';
import {isLowerVersion} from './versions';

/**
 * If an update is required, `validateVersion` never settles, so the app's start ends there. It asks
 * only once: travellers who can't update now can still use the app.
 */
export function useValidateVersion() {
  const minimalVersion = useMinimalAppVersion();
  const {formatMessage} = useIntl();

  const validateVersion = useStableCallback(async () => {
    if (!needsUpdate(minimalVersion)) return;
    const update = formatMessage('app.update.alert.update');
    alert(
      update,
      formatMessage('app.update.alert.description'),
      [{text: update, onPress: openStorePage}],
      {cancelable: false},
    );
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
