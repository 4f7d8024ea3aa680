import {useState} from 'react';
import {ScrollView, StatusBar, View} from 'react-native';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {Button} from '@/ui/buttons/Button';
import {Text} from '@/ui/designSystem/Text';
import {Checkbox} from '@/ui/form/Checkbox';
import {useDeleteAccount} from './leaving/useDeleteAccount';

export function DeleteUserScreen() {
  const {formatMessage} = useIntl();
  const isOffline = useNetworkInfo().isConnected === false;
  const {isDeleting, deleteAccount} = useDeleteAccount();
  // Another browser tab can sign in a different user, who hasn't confirmed the deletion.
  const userId = useUserId();
  const [confirmedBy, setConfirmedBy] = useState<string>();
  const isConfirmed = !!userId && confirmedBy === userId;
  return (
    <ScrollView className="flex-1 bg-white" contentContainerClassName="gap-6 px-4 py-6">
      <StatusBar barStyle="dark-content" />
      <Text>{formatMessage('delete-account.explanation')}</Text>
      {isOffline && <Text color="tertiary">{formatMessage('delete-account.internet')}</Text>}
      <Checkbox
        isChecked={isConfirmed || isDeleting}
        onChange={() => setConfirmedBy(isConfirmed ? undefined : userId)}
      >
        {messageId('delete-account.confirmation')}
      </Checkbox>
      <View className="items-start">
        <Button
          kind="primary"
          shape="squircle"
          isDisabled={!isConfirmed || isOffline || isDeleting}
          isLoading={isDeleting}
          onPress={deleteAccount}
        >
          {messageId('delete-account.cta')}
        </Button>
      </View>
    </ScrollView>
  );
}
