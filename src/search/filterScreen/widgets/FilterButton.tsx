import {ActivityIndicator} from 'react-native';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';

type Props = {
  /** Already translated, not a message id. */
  text: string;
  variant?: 'filled' | 'outline';
  /** Whether the text is white. */
  isWhite?: boolean;
  /** Shows a spinner instead of the text. The button still works. */
  loading?: boolean;
  disabled?: boolean;
  className?: string;
  onPress: () => void;
};

/** The buttons of the filter screens, in pine green. */
export const FilterButton = ({
  text,
  variant = 'outline',
  isWhite = false,
  loading = false,
  disabled = false,
  className,
  onPress,
}: Props) => (
  <Touchable
    aria-busy={loading}
    disabled={disabled}
    className={cn(
      'min-h-12 items-center justify-center rounded-2xl px-[18px] py-1',
      variant === 'filled' ? 'bg-[#2e484d]' : 'border border-[#2e484d] bg-white',
      disabled && 'opacity-30',
      className,
    )}
    onPress={onPress}
  >
    {loading ? (
      <ActivityIndicator size="small" color={isWhite ? 'white' : '#2e484d'} />
    ) : (
      <Text
        size="sm"
        weight="bold"
        className={cn('text-center', isWhite ? 'text-white' : 'text-[#2e484d]')}
      >
        {text}
      </Text>
    )}
  </Touchable>
);
