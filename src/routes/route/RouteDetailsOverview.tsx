import type {ReactNode} from 'react';
import {View} from 'react-native';
import type {CamperRouteDetailsResponse} from '@/api/apiV1/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {useGeolocationById} from '@/locations/places/geolocations';
import {TRButton} from '@/ui/buttons/TRButton';
import {ExpandableText} from '@/ui/html/ExpandableText';
import {Icon, type IconName} from '@/ui/Icon';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {Body} from '@/ui/text/Body';
import {Heading} from '@/ui/text/Heading';
import {RouteDetailLocationItem} from '../rows/RouteDetailLocationItem';
import {SightsCarousel} from './SightsCarousel';

type Props = {
  route: CamperRouteDetailsResponse;
  /** Opens the tab with the days. */
  handleMoreRouteDetails: () => void;
};

export function RouteDetailsOverview({route, handleMoreRouteDetails}: Props) {
  const {formatMessage, formatNumber} = useIntl();
  const {description, length, numberOfDays, numberOfSights, days = []} = route;
  return (
    <View className="gap-6">
      <Section title="routes.details.tabs.overview.title">
        <ExpandableText content={description} />
        <View className="border-t-2 border-ui-seperator">
          <RouteDetailOverviewRow
            title="routes.details.tabs.overview.length"
            detailText={formatMessage('routes.km.label', {length})}
            iconName="routes"
          />
          <RouteDetailOverviewRow
            title="routes.details.tabs.overview.overnights"
            detailText={formatNumber(numberOfDays)}
            iconName="map"
          />
          <RouteDetailOverviewRow
            title="routes.details.tabs.overview.sights"
            detailText={formatNumber(numberOfSights)}
            iconName="eye"
          />
        </View>
      </Section>
      <RouteEnd title="routes.details.tabs.overview.routeStart" cityId={days[0]?.startCityId} />
      <RouteEnd title="routes.details.tabs.overview.routeEnd" cityId={days.at(-1)?.endCityId} />
      <TRButton
        variant="secondary"
        title={formatMessage('routes.details.tabs.overview.all-days')}
        onPress={handleMoreRouteDetails}
      />
      <View className="border-t-2 border-ui-seperator pt-6">
        <Section title="routes.details.tabs.overview.while-travelling-sights">
          <SightsCarousel sights={days.flatMap(({sights = []}) => sights)} />
        </Section>
      </View>
    </View>
  );
}

function Section({title, children}: {title: MessageId; children: ReactNode}) {
  const {formatMessage} = useIntl();
  return (
    <View className="gap-3">
      <Heading size="h3" className="font-semibold text-ui-text-primary">
        {formatMessage(title)}
      </Heading>
      {children}
    </View>
  );
}

type RowProps = {title: MessageId; detailText: string; iconName: IconName};

function RouteDetailOverviewRow({title, detailText, iconName}: RowProps) {
  const {formatMessage} = useIntl();
  return (
    <View className="min-h-12 flex-row items-center gap-3 border-b-2 border-ui-seperator">
      <Icon name={iconName} size={20} />
      <Body className="flex-1">{formatMessage(title)}</Body>
      <Body>{detailText}</Body>
    </View>
  );
}

/** The start or end of the route. Shows nothing until the place has loaded. */
function RouteEnd({title, cityId}: {title: MessageId; cityId?: number | null}) {
  const [place] = useGeolocationById(cityId ?? undefined);
  if (!place) return null;
  return (
    <Section title={title}>
      <RouteDetailLocationItem
        id={place.id}
        name={place.name}
        location={place.location}
        thumbnailUrl={getResizeImage(place.coverPhoto?.url, 500)}
      />
    </Section>
  );
}
