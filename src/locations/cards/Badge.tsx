import {Text, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Icon, type IconName} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

type Props = {
  messageKey: MessageId;
  /** A class name, like the two below. */
  backgroundColor?: string;
  textColor?: string;
  roundedClass?: string;
  iconName?: IconName;
  iconColor?: string;
  iconSize?: number;
  /** For places that are too narrow for the largest font sizes. */
  maxFontSizeMultiplier?: number;
  /** If given, the badge is a button. */
  onPress?: () => void;
};

/** A small chip that says one thing about a location or a review. */
export function Badge({
  messageKey,
  backgroundColor = 'bg-neutral-100',
  textColor = 'text-ui-text-secondary',
  roundedClass = 'rounded-md',
  iconName,
  iconColor = colors.neutral40,
  iconSize = 12,
  maxFontSizeMultiplier,
  onPress,
}: Props) {
  const {formatMessage} = useIntl();
  const className = cn(
    'flex-row items-center gap-1 px-1.5 py-[3px]',
    backgroundColor,
    roundedClass,
  );
  const content = (
    <>
      {iconName && <Icon name={iconName} size={iconSize} fill={iconColor} />}
      <Text
        className={cn('font-radioCanada text-xs font-medium', textColor)}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
      >
        {formatMessage(messageKey)}
      </Text>
    </>
  );
  return onPress ? (
    <Touchable
      hitSlop={{top: 13, bottom: 13, left: 4, right: 4}}
      className={cn(className, 'web:before:-inset-y-[13px]')}
      onPress={onPress}
    >
      {content}
    </Touchable>
  ) : (
    <View className={className}>{content}</View>
  );
}
