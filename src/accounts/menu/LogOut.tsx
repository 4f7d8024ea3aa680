import {View} from 'react-native';
import {log} from '@/core/log';
import {errorOf} from '@/core/store/actions';
import {useAuth} from '@/core/useAuth';
import {messageId} from '@/i18n/messageIds';
import {Button} from '@/ui/buttons/Button';

/** Calls `logOut`, immediately or after asking the traveller. */
export type ConfirmLogout = (logOut: () => void) => void;

export function LogOut({confirm = (logOut) => logOut()}: {confirm?: ConfirmLogout}) {
  const {doLogout} = useAuth();
  const logOut = () =>
    void doLogout().catch((failure) => log.error('Error on log out', errorOf(failure)));
  return (
    <View className="px-4">
      <Button
        kind="secondary"
        shape="newDefault"
        size="newDefault"
        testProps={buttonTestProps}
        onPress={() => confirm(logOut)}
      >
        {messageId('app.main-menu.logout')}
      </Button>
    </View>
  );
}

const buttonTestProps = {id: 'logoutButton'};
