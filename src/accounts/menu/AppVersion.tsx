import {useState} from 'react';
import {View} from 'react-native';
import {get} from '@/core/configRegistry';
import {useIsUpdateButtonEnabled} from '@/core/remoteFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {openStorePage} from '@/services/openStorePage';
import {useCheckVersion} from '@/services/useCheckVersion';
import {Button} from '@/ui/buttons/Button';
import {Text} from '@/ui/designSystem/Text';

/** The app's version, with an update button if the store has a newer one. */
export function AppVersion() {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const [version] = useState(() => get('APP_VERSION') ?? '');
  const isButtonEnabled = useIsUpdateButtonEnabled();
  const {needsUpdate} = useCheckVersion();

  const update = () => {
    logEvent(ANALYTICS_EVENT.MENU_PRESS_UPDATE_BUTTON, {currentAppVersion: version});
    openStorePage();
  };
  return (
    <View className="min-h-10 flex-row items-center justify-between gap-4 px-5">
      <Text size="sm" color="secondary" className="shrink">
        {formatMessage('app.main-menu.app-version', {version})}
      </Text>
      {isButtonEnabled && needsUpdate && (
        <Button kind="primary" shape="pill" size="small" onPress={update}>
          {messageId('app.update.alert.title')}
        </Button>
      )}
    </View>
  );
}
