import {View} from 'react-native';
import {RootAccountScreen} from '@/accounts/RootAccountScreen';
import {useConfirmLogout} from '@/journeys/useConfirmLogout';
import {DevelopmentLink} from '../development/DevelopmentLink';

export const AccountTab = () => (
  <RootAccountScreen confirmLogout={useConfirmLogout()}>
    <View className="items-center">
      <DevelopmentLink />
    </View>
  </RootAccountScreen>
);
