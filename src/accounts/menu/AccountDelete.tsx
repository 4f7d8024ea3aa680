import {useNavigate} from '@/core/navigation/useNavigate';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';

export function AccountDelete() {
  const {formatMessage} = useIntl();
  const open = useNavigate(NAVIGATORS.menu, {screen: SCREENS.deleteUser});
  return (
    <Touchable
      role="link"
      className="-mt-2 min-h-11 justify-center self-center px-4"
      onPress={open}
    >
      <Text size="sm" color="tertiary" className="text-center">
        {formatMessage('delete-account.menu')}
      </Text>
    </Touchable>
  );
}
