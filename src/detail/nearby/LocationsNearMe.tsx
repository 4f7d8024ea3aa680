import {useWindowDimensions, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {LocationDetailed} from '@/api/search/types.gen';
import {SUBSCRIPTION} from '@/core/constants';
import type {Routes} from '@/core/navigation/routes';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {DetailsPageLocationsNearMe} from '@/locations/cards/DetailsPageLocationsNearMe';
import {distanceBetween} from '@/locations/places/distanceBetween';
import {formatDistanceToKm} from '@/locations/places/formatDistanceToKm';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {Heading} from '@/ui/designSystem/Heading';
import {HorizontalCarousel} from '@/ui/media/HorizontalCarousel';
import {useNearbyLocations} from './useNearbyLocations';

/** Other sites near this one. Each card opens the page of its site on top of this page. */
export function LocationsNearMe() {
  const {formatMessage, formatDistance} = useIntl();
  const {width} = useWindowDimensions();
  const {mode} = useNetworkInfo();
  const {location: here, sitecode} = useLocationBySitecodeParam().poiV1 ?? {};
  const {data = []} = useNearbyLocations({...here, excludedSitecode: sitecode});
  const open = useOpenNearbySite(sitecode);
  if (mode !== NetworkMode.ONLINE || !here || !data.length) return null;

  const toDistance = (there: LocationDetailed['location']) =>
    there && formatDistance(formatDistanceToKm(distanceBetween(here, there), 1));
  return (
    <View className="-mx-3 mt-4.5">
      <Heading size="lg" className="px-4 font-semibold">
        {formatMessage('poi.details.overview.nearby')}
      </Heading>
      <HorizontalCarousel
        inset={12}
        gap={16}
        itemWidth={Math.floor(width / 1.5)}
        data={data}
        renderItem={({item}) => (
          // Room for the shadow, which the carousel would cut off.
          <View key={item.id} className="grow pt-3 pb-6">
            <DetailsPageLocationsNearMe
              image={item.thumbnail}
              name={item.title}
              formattedInKM={toDistance(item.location)}
              address={item.subtitle}
              rating={item.filters.rating}
              reviews={item.filters.numberOfReviews}
              prices={item.filters.prices}
              priceRange={item.priceRange}
              claimed={item.filters.isClaimed}
              isPromoted={(item.subscriptionLevel ?? 0) >= SUBSCRIPTION.PREMIUM.level}
              onPress={() => open(item)}
            />
          </View>
        )}
      />
    </View>
  );
}

/** Analytics gets the sitecode of the current page, not of the site that opens. */
function useOpenNearbySite(from = 0) {
  const {logEvent} = useAnalytics();
  const navigation = useNavigation<StackNavigation>();
  return ({sitecode}: LocationDetailed) => {
    // Otherwise a double tap would open the page twice.
    if (!navigation.isFocused()) return;
    logEvent(ANALYTICS_EVENT.OPEN_DETAILPAGE_FROM_NEARBY_LOCATIONS, {sitecode: `${from}`});
    navigation.push(SCREENS.poiDetails, {
      sitecode: `${sitecode}`,
      source: DetailPageContainerSource.poiDetailsNearbySection,
    });
  };
}

type StackNavigation = {
  isFocused(): boolean;
  push(name: string, params: Routes['poiDetailsScreen']): void;
};
