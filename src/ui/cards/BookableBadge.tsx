import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {cn} from '../cn';
import {Text} from '../designSystem/Text';

/** Lies over the left edge of a site's picture. */
export const BookableBadge = ({className}: {className?: string}) => (
  <View className={cn('absolute top-3 left-0 rounded-r-md bg-ui-cta-primary px-1 py-1', className)}>
    <Text size="sm" color="white" maxFontSizeMultiplier={1.5}>
      {useIntl().formatMessage('poi.bookable')}
    </Text>
  </View>
);
