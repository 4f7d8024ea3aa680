import type {ReactNode} from 'react';
import {Pressable, View} from 'react-native';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';

export const Section = ({title, children}: {title: string; children: ReactNode}) => (
  <View className="gap-3">
    <Heading size="lg" className="font-semibold">
      {title}
    </Heading>
    <View className="flex-row flex-wrap gap-2">{children}</View>
  </View>
);

type ChipProps = {isChosen?: boolean; onPress: () => void; children: string};

export const Chip = ({isChosen = false, onPress, children}: ChipProps) => (
  <Pressable
    role="button"
    aria-pressed={isChosen}
    className={`h-11 justify-center rounded-full border-2 bg-white px-4 tr-shadow-xs ${isChosen ? 'border-brand-tr-green' : 'border-transparent'}`}
    onPress={onPress}
  >
    <Text>{children}</Text>
  </Pressable>
);
