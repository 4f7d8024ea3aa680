import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {Heading} from '@/ui/designSystem/Heading';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

type Props = {listName?: string; locationsCount: number; description?: string};

export function FavoritesListDetailIntro({listName, locationsCount, description}: Props) {
  const {formatCount} = useIntl();
  return (
    <View className="gap-3">
      <View className="gap-1">
        <Heading size="xl">{listName}</Heading>
        <View className="flex-row items-center gap-1.5">
          <Icon name="map" size={12} fill={colors.neutral40} />
          <Text size="sm" color="secondary">
            {formatCount('favorites.locations-count', locationsCount)}
          </Text>
        </View>
      </View>
      {!!description && <Text>{description}</Text>}
    </View>
  );
}
