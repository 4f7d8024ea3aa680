import {useIntl} from '@/i18n/IntlProvider';
import {cn} from '../cn';
import {Text} from '../designSystem/Text';
import {Icon} from '../Icon';
import {Touchable} from './Touchable';

type Props = {
  isFav?: boolean;
  /** How many travellers have this as a favourite. The count makes the button wider. */
  count?: number;
  onPress: () => void;
};

/** Marks a favourite, over photos and in headers. */
export function HeartButton({isFav = false, count, onPress}: Props) {
  const {formatMessage} = useIntl();
  const hasCount = count !== undefined;
  const name = formatMessage('general.button.favourite');
  const restingFill = hasCount ? undefined : 'white';
  return (
    <Touchable
      aria-label={hasCount ? `${name}, ${count}` : name}
      aria-pressed={isFav}
      accessibilityState={{selected: isFav}}
      className={cn(
        'h-11 min-w-11 flex-row items-center justify-center gap-2 rounded-[18px]',
        isFav || hasCount ? 'bg-white tr-shadow-xs' : 'bg-semiTransparent',
        hasCount && 'px-3',
      )}
      onPress={onPress}
    >
      <Icon
        name={isFav ? 'heartFilled' : 'heart'}
        size={hasCount ? 22 : 24}
        fill={isFav ? HEART_COLOR : restingFill}
      />
      {hasCount && <Text weight="semibold">{count}</Text>}
    </Touchable>
  );
}

const HEART_COLOR = '#ed1b24';
