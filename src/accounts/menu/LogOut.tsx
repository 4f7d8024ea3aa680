import {View} from 'react-native';
import {log} from '@/core/log';
import {errorOf} from '@/core/store/actions';
import {useAuth} from '@/core/useAuth';
import {messageId} from '@/i18n/messageIds';
import {Button} from '@/ui/buttons/Button';

/** Calls `leave` to log out, immediately or after asking the traveller. */
export type ConfirmLogout = (leave: () => void) => void;

export function LogOut({confirm = (leave) => leave()}: {confirm?: ConfirmLogout}) {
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
        onPress={() => confirm(leave)}
      >
        {messageId('app.main-menu.logout')}
      </Button>
    </View>
  );
}

const marks = {id: 'logoutButton'};
