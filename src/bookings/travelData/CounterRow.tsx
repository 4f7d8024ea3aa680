import {View} from 'react-native';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';

type Props = {
  /** A finished text. */
  label: string;
  value: number;
  minValue?: number;
  onDecrement: () => void;
  onIncrement: () => void;
};

/** How many there are of something, with buttons for one fewer and one more. */
export const CounterRow = ({label, value, minValue = 0, onDecrement, onIncrement}: Props) => (
  <View className="min-h-15 flex-row items-center justify-between gap-4 py-2">
    <Text className="shrink">{label}</Text>
    <View className="flex-row items-center gap-3">
      <Step
        icon="minus"
        label={`${label} − 1`}
        isDisabled={value <= minValue}
        onPress={onDecrement}
      />
      <Text aria-live="polite" className="min-w-[24px] text-center">
        {value}
      </Text>
      <Step icon="plus" label={`${label} + 1`} onPress={onIncrement} />
    </View>
  </View>
);

type StepProps = {
  icon: 'minus' | 'plus';
  label: string;
  isDisabled?: boolean;
  onPress: () => void;
};

const Step = ({icon, label, isDisabled, onPress}: StepProps) => (
  <Touchable
    aria-label={label}
    disabled={isDisabled}
    className={cn(
      'size-[44px] items-center justify-center rounded-full border border-neutral90',
      isDisabled && 'opacity-40',
    )}
    onPress={onPress}
  >
    <Icon name={icon} size={20} />
  </Touchable>
);
