import type {ReactNode} from 'react';
import {View} from 'react-native';
import {Text} from '@/ui/designSystem/Text';

type Props = {
  /** Translated text, not a message id. */
  title: string;
  children: ReactNode;
};

export const FilterGroup = ({title, children}: Props) => (
  <View className="gap-3">
    <Text role="heading" size="lg" weight="semibold">
      {title}
    </Text>
    {children}
  </View>
);
