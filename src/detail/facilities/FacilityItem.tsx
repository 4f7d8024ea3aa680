import {View} from 'react-native';
import type {MessageId} from '@/i18n/messageIds';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';
import {useHasLargeText} from '@/ui/theme/useHasLargeText';

type Props = {
  icon?: IconName;
  title: string;
  rightLabel?: string;
  /** Message id of `rightLabel`. It is needed to highlight free facilities. */
  unFormattedLabel?: MessageId;
  hasUnderline?: boolean;
};

export function FacilityItem({icon, title, rightLabel, unFormattedLabel, hasUnderline}: Props) {
  const isFree = unFormattedLabel === 'poi.details.amenities.gratis';
  const hasLargeText = useHasLargeText();
  return (
    <View
      className={cn(
        'min-h-12 flex-row items-center gap-3 py-2',
        hasUnderline && 'border-b border-ui-seperator',
      )}
    >
      {icon && <Icon name={icon} />}
      {/* In large letters, a long word such as "Chemietoilette" needs the whole width. */}
      <View className={cn('flex-1', !hasLargeText && 'flex-row items-center gap-3')}>
        <Text className={cn(!hasLargeText && 'flex-1')}>{title}</Text>
        {!!rightLabel && (
          <Text
            className={cn(!hasLargeText && 'max-w-[50%] text-right')}
            color={isFree ? 'textlink' : 'primary'}
            weight={isFree ? 'semibold' : 'normal'}
          >
            {rightLabel}
          </Text>
        )}
      </View>
    </View>
  );
}
