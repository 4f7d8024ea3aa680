import {View} from 'react-native';
import {log} from '@/core/log';
import {errorOf} from '@/core/store/actions';
import {useAuth} from '@/core/useAuth';
import {messageId} from '@/i18n/messageIds';
import {Button} from '@/ui/buttons/Button';

export function LogOut() {
  const {doLogout} = useAuth();
  const leave = () =>
    void doLogout().catch((failure) => log.error('Error on log out', errorOf(failure)));
  return (
    <View className="px-4">
      <Button
        kind="secondary"
        shape="newDefault"
        size="newDefault"
        testProps={marks}
        onPress={leave}
      >
        {messageId('app.main-menu.logout')}
      </Button>
    </View>
  );
}

const marks = {id: 'logoutButton'};
