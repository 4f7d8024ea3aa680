import type {ReactNode} from 'react';
import {Touchable, type TouchableProps} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';

type Props = Pick<TouchableProps, 'disabled' | 'onPress'> & {
  /** Translated text, not a message id. */
  label: string;
  isSelected: boolean;
  /** Shown before the label. */
  start?: ReactNode;
  /** Shown below the label, in smaller letters. */
  secondLine?: string;
  className?: string;
};

/** A toggle button for one of several options. */
export const Chip = ({label, isSelected, start, secondLine, className, ...rest}: Props) => (
  <Touchable
    {...rest}
    aria-pressed={isSelected}
    accessibilityState={{selected: isSelected, disabled: !!rest.disabled}}
    // A selected chip has a thicker border but less padding, so its size stays the same.
    className={cn(
      'min-h-10 flex-row items-center justify-center gap-2 rounded-full',
      isSelected
        ? 'border-2 border-brand-tr-green-a11y bg-brand-tr-green-a11y-opacity05 px-3 py-1'
        : 'border border-ui-outline bg-white px-[13px] py-[5px]',
      rest.disabled && 'opacity-40',
      className,
    )}
  >
    {start}
    <Text
      size="sm"
      weight={isSelected ? 'semibold' : 'normal'}
      color={isSelected ? 'brand-green-a11y' : 'primary'}
      className="shrink text-center"
    >
      {label}
    </Text>
    {secondLine && (
      <Text size="footnote" color="secondary">
        {secondLine}
      </Text>
    )}
  </Touchable>
);
