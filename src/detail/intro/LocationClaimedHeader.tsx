import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

/** Says that the host looks after the page. */
export const LocationClaimedHeader = () => (
  <View className="mt-2 flex-row items-center gap-1.5">
    <Icon name="badge" size={20} fill={colors['ui-purpose-claimed']} />
    <Text weight="semibold" color="ui-secondary" className="shrink">
      {useIntl().formatMessage('poi.details.overview.verified')}
    </Text>
  </View>
);
