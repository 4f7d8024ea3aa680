import {ActivityIndicator, StyleSheet, useWindowDimensions, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {DetailsPageLocationsNearMe} from '@/locations/cards/DetailsPageLocationsNearMe';
import type {Coordinate} from '@/map/mapState';
import type {FilterSet} from '@/search/filters';
import {useSearchSuggestions} from '@/search/searchHooks';
import {HorizontalCarousel} from '@/ui/media/HorizontalCarousel';
import {StatusCard} from '@/ui/StatusCard';
import {Heading} from '@/ui/text/Heading';
import {horizontalScale, verticalScale} from '@/ui/theme/scale';

/** The sites closest to a point, each of which leads to its page. */
export function StayInAreaSeaction({latitude, longitude}: Coordinate) {
  const {formatMessage} = useIntl();
  const {width} = useWindowDimensions();
  const {navigate} = useNavigation();
  const nearest = {sortBy: 'distance', location: {lat: latitude, lon: longitude}} as const;
  const [sites = [], , isLoading, error] = useSearchSuggestions(allSites, nearest, firstFive);
  return (
    <View>
      <Heading className="px-3 text-[27px] leading-8 font-semibold text-ui-text-primary">
        {formatMessage('sight.details.section.stays-in-the-area')}
      </Heading>
      {error !== undefined && (
        <StatusCard type="error" title="error.general" addTopPadding={false} style={styles.error} />
      )}
      {isLoading ? (
        <ActivityIndicator className="my-12" colorClassName="accent-brand-tr-green" />
      ) : (
        <HorizontalCarousel
          inset={12}
          gap={12}
          itemWidth={Math.floor(width / 1.5)}
          data={sites}
          renderItem={({item}) => (
            // Room for the shadow, which the carousel would cut off.
            <View key={item.id} className="grow pt-3 pb-6">
              <DetailsPageLocationsNearMe
                image={item.thumbnail}
                name={item.title}
                address={item.subtitle}
                rating={item.filters?.rating}
                prices={item.filters?.prices}
                reviews={item.filters?.numberOfReviews}
                claimed={item.filters?.isClaimed}
                onPress={() =>
                  navigate(SCREENS.poiDetails, {
                    sitecode: String(item.sitecode),
                    source: DetailPageContainerSource.routeDetails,
                  })
                }
              />
            </View>
          )}
        />
      )}
    </View>
  );
}

const allSites: FilterSet = [{field: 'type', value: 'poi'}];
const firstFive = {from: 0, size: 5};

const styles = StyleSheet.create({
  error: {marginHorizontal: horizontalScale(20), marginTop: verticalScale(20)},
});
