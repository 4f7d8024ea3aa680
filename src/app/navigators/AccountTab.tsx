import {View} from 'react-native';
import {RootAccountScreen} from '@/accounts/RootAccountScreen';
import {DevelopmentLink} from '../development/DevelopmentLink';

export const AccountTab = () => (
  <RootAccountScreen>
    <View className="items-center">
      <DevelopmentLink />
    </View>
  </RootAccountScreen>
);
