import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {CamperRouteDay} from '@/api/apiV1/types.gen';
import dayOfStay from '@/assets/images/illustrations/day_of_stay.jpeg';
import travelDay from '@/assets/images/illustrations/travel_day.jpeg';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Teaser} from '@/ui/cards/Teaser';
import {Icon} from '@/ui/Icon';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {Body} from '@/ui/text/Body';
import {colors} from '@/ui/theme/palette';
import type {RouteId} from '../routesSlice';
import {useFormatSightCount} from '../useFormatSightCount';

export function DayRow({day, routeId}: {day: CamperRouteDay; routeId: RouteId}) {
  const {navigate} = useNavigation();
  const {formatMessage} = useIntl();
  const formatSights = useFormatSightCount();
  const {number, title, type, photo, length, numberOfSights} = day;
  const illustration = type === 'travelingDay' ? travelDay : dayOfStay;
  return (
    <Touchable onPress={() => navigate(SCREENS.dayDetailScreen, {day, routeId})}>
      <Teaser
        thumbnailUrl={getResizeImage(photo?.url, 500) || illustration}
        title={title}
        titleNumberOfLines={2}
        startContent={() => (
          <Body color="secondary">
            {formatMessage('routes.details.tabs.details.day-item.number', {number})}
          </Body>
        )}
        endContent={() => (
          <View className="flex-row flex-wrap items-center gap-x-3 gap-y-1">
            <View className="flex-row items-center gap-1">
              <Icon name="routes" size={15} fill={colors.neutral40} />
              <Body size="sm">{formatMessage('routes.km.label', {length})}</Body>
            </View>
            <View className="flex-row items-center gap-1">
              <Icon name="eye" size={15} fill={colors.neutral40} />
              <Body size="sm">{formatSights(numberOfSights)}</Body>
            </View>
          </View>
        )}
      />
    </Touchable>
  );
}
