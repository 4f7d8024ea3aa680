import {View} from 'react-native';
import logo from '@/assets/images/illustrations/campspace.png';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {Picture} from '@/ui/media/Picture';

/** Names the partner that takes the bookings of the site. */
export const CampspaceNote = () => (
  <View className="mt-10 items-center gap-1">
    <Text size="footnote" color="secondary" className="text-center">
      {useIntl().formatMessage('poi.booking.partner.introduction')}
    </Text>
    <View className="h-5 w-[120px]">
      <Picture source={logo} resizeMode="contain" label="Campspace" />
    </View>
  </View>
);
