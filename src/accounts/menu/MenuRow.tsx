import type {ReactNode} from 'react';
import {View} from 'react-native';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';

type Props = {icon: IconName; label: string; end: ReactNode; onPress: () => void};

export const MenuRow = ({icon, label, end, onPress}: Props) => (
  <Touchable className="min-h-15 flex-row items-center gap-4 py-2" onPress={onPress}>
    <Icon name={icon} size={28} fill="black" />
    <View className="flex-1">
      <Text>{label}</Text>
    </View>
    {end}
  </Touchable>
);
