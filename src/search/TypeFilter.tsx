import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';

type Props = {
  icon: IconName;
  /** A message id. */
  text: string;
  isSelected: boolean;
  className?: string;
  iconColor?: string;
  textClassName?: string;
  onPress: () => void;
};

/** A tile to switch a filter on and off. It fills the cell that it stands in. */
export function TypeFilter({
  icon,
  text,
  isSelected,
  className,
  iconColor,
  textClassName,
  onPress,
}: Props) {
  const {formatMessage} = useIntl();
  return (
    <Touchable
      aria-pressed={isSelected}
      accessibilityState={{selected: isSelected}}
      // The thicker border grows inwards, so that the text stays where it is.
      className={cn(
        'grow items-center justify-center gap-1 rounded-xl bg-white',
        isSelected ? 'border-2 border-brand-tr-green p-1' : 'border border-ui-outline p-[5px]',
        className,
      )}
      onPress={onPress}
    >
      <Icon name={icon} fill={iconColor} />
      <Text
        weight={isSelected ? 'semibold' : 'normal'}
        className={cn('text-center text-[13px]', textClassName)}
      >
        {formatMessage(dynamicId(text))}
      </Text>
    </Touchable>
  );
}
