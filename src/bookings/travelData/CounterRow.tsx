import {View} from 'react-native';
import {StepButton} from '@/ui/buttons/StepButton';
import {Text} from '@/ui/designSystem/Text';
import {LiveText} from '@/ui/LiveText';

type Props = {
  /** Already translated. */
  label: string;
  value: number;
  minValue?: number;
  onDecrement: () => void;
  onIncrement: () => void;
};

export const CounterRow = ({label, value, minValue = 0, onDecrement, onIncrement}: Props) => (
  <View className="min-h-15 flex-row items-center justify-between gap-4 py-2">
    <Text className="shrink">{label}</Text>
    <View className="flex-row items-center gap-3">
      <StepButton
        icon="minus"
        label={`${label} − 1`}
        disabled={value <= minValue}
        onPress={onDecrement}
      />
      <LiveText className="min-w-[24px] text-center">{value}</LiveText>
      <StepButton icon="plus" label={`${label} + 1`} onPress={onIncrement} />
    </View>
  </View>
);
