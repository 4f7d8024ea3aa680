import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {RentalUnitResponse} from '@/api/apiV2/types.gen';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {Picture} from '@/ui/media/Picture';
import {useUserStatus} from '../useUserStatus';
import {UnitFacts} from './UnitFacts';
import {UnitPrice} from './UnitPrice';

/** A pitch, a room or whatever else can be booked, with its price for the chosen stay. */
export const RentalItem = ({item}: {item: RentalUnitResponse}) => (
  <View className="gap-4 rounded-[20px] bg-white p-4">
    <View className="flex-row items-start gap-4">
      <Title {...item} />
      <Thumbnail {...item} />
    </View>
    <UnitFacts unit={item} />
    <View className="h-px bg-ui-outline" />
    <UnitPrice unit={item} />
  </View>
);

function Title({tagline, name, type}: RentalUnitResponse) {
  const {formatMessage} = useIntl();
  return (
    <View className="flex-1 gap-1">
      <Text role="heading" size="lg" weight="semibold">
        {tagline ?? name}
      </Text>
      {type && types[type] && (
        <Text size="sm" color="secondary">
          {formatMessage(types[type])}
        </Text>
      )}
    </View>
  );
}

const types: Record<NonNullable<RentalUnitResponse['type']>, MessageId> = {
  TENT: 'rental_item.tent',
  CAMPING_PITCH: 'rental_item.camping_pitch',
  CAMPER_SPOT: 'rental_item.camper_spot',
  BED: 'rental_item.bed',
  ROOM: 'rental_item.room',
  HOME: 'rental_item.home',
  BOAT: 'rental_item.boat',
};

function Thumbnail({listImage, mainImage, tagline, name}: RentalUnitResponse) {
  const {navigate} = useNavigation();
  const {logEvent} = useAnalytics();
  const place = {sitecode: useNavigationParam('sitecode', ''), userStatus: useUserStatus()};
  const photo = listImage?.src ?? mainImage?.src;
  if (!photo) return null;
  return (
    <Touchable
      aria-label={tagline ?? name}
      className="size-15 overflow-hidden rounded-xl"
      onPress={() => {
        logEvent(ANALYTICS_EVENT.BOOKING_PITCHES_SHOW_PHOTO, place);
        navigate(SCREENS.viewPhoto, {imageSource: photo});
      }}
    >
      <Picture source={getResizeImage(photo, 90)} width={60} height={60} />
    </Touchable>
  );
}
