import {View} from 'react-native';
import type {CamperRouteDay} from '@/api/apiV1/types.gen';
import {messageId} from '@/i18n/messageIds';
import {useGeolocationById} from '@/locations/places/geolocations';
import {ExpandableText} from '@/ui/html/ExpandableText';
import {H3} from '@/ui/text/H3';
import {RouteDetailLocationItem} from '../rows/RouteDetailLocationItem';
import {SightRow} from '../rows/SightRow';
import {StayInAreaSeaction} from '../rows/StayInAreaSeaction';

export function DayDetailOverview({day}: {day: CamperRouteDay}) {
  const [destination] = useGeolocationById(day.endCityId ?? undefined);
  return (
    <View className="gap-6 py-3">
      <View className="gap-6 px-5">
        <View className="-mb-2">
          <ExpandableText content={day.description} />
        </View>
        {destination && (
          <View className="gap-4">
            <H3 style={heading}>{messageId('day.details.section.destination')}</H3>
            <RouteDetailLocationItem
              id={destination.id}
              name={destination.name}
              location={destination.location}
              thumbnailUrl={destination.coverPhoto?.url}
            />
          </View>
        )}
        {day.sights && (
          <View className="gap-4">
            <H3 style={heading}>{messageId('day.details.section.sights')}</H3>
            {day.sights.map((sight) => (
              <SightRow key={sight.id} sight={sight} dayNumber={day.number} />
            ))}
          </View>
        )}
      </View>
      {destination?.location && (
        // Aligns the first card with the texts above. The others scroll to the edge of the screen.
        <View className="ml-2">
          <StayInAreaSeaction
            latitude={destination.location.lat}
            longitude={destination.location.lon}
          />
        </View>
      )}
    </View>
  );
}

const heading = {fontWeight: '600'} as const;
