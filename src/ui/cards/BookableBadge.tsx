import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '../designSystem/Text';

/** Lies over the left edge of a site's picture. */
export const BookableBadge = () => (
  <View className="absolute top-3 left-0 rounded-r-md bg-ui-cta-primary px-1 py-1">
    <Text size="sm" color="white">
      {useIntl().formatMessage('poi.bookable')}
    </Text>
  </View>
);
