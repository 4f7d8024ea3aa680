import {useState, type PropsWithChildren} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {POI_TYPES} from '@/core/constants';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {useLocationReviews} from '@/locations/reviews/useLocationReviews';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {HorizontalCarousel} from '@/ui/media/HorizontalCarousel';
import {ListFailure} from '@/ui/rows/ListFailure';
import {DetailPageReviewsEmptyState} from './DetailPageReviewsEmptyState';
import {RatingSummary} from './RatingSummary';
import {ReviewsOverview} from './ReviewsOverview';
import {useOpenReviewForm} from './useOpenReviewForm';

export function DetailsPageReviews() {
  const {formatMessage} = useIntl();
  const {poiV1, poiV2} = useLocationBySitecodeParam();
  const {reviews, metaData, error, retry} = useLocationReviews({
    poiId: poiV1 && `${poiV1.id}`,
  });
  const {logEvent} = useAnalytics();
  const {navigate} = useNavigation();
  const openForm = useOpenReviewForm(poiV1?.id);
  if (error && !reviews) {
    return (
      <View className="rounded-[20px] bg-white">
        <ListFailure onRetry={retry} />
      </View>
    );
  }
  if (!poiV1?.id || !reviews || !metaData) return null;

  const writeReview = () => {
    logEvent(ANALYTICS_EVENT.ADDREVIEW_FROM_OVERVIEW, {sitecode: poiV2?.siteCode ?? ''});
    openForm();
  };
  if (!metaData.count) return <DetailPageReviewsEmptyState onAddReviewPress={writeReview} />;

  const {id, rating, type, sitecode = ''} = poiV1;
  const openReviews = (selectedReviewIndex?: number) => {
    logEvent(ANALYTICS_EVENT.SHOW_ALL_REVIEWS, {sitecode});
    navigate(SCREENS.reviewsModal, {poiId: id, selectedReviewIndex});
  };
  return (
    <View className="gap-4 rounded-[20px] bg-white p-4">
      <RatingSummary rating={rating} metaData={metaData} id={id} />
      <KeepMaxHeight>
        <HorizontalCarousel
          inset={12}
          itemWidth={250}
          // A rating without a text has no card, and would leave a gap.
          data={reviews.filter(({text}) => text)}
          renderItem={({item}) => (
            <ReviewsOverview
              key={item.id}
              isHorizontal
              review={item}
              disableProfileLink={type === POI_TYPES.MICROCAMPING}
              readMore={() => openReviews(reviews.indexOf(item))}
            />
          )}
        />
      </KeepMaxHeight>
      {metaData.count > MAX_REVIEWS_WITHOUT_BUTTON && (
        <TRButton
          variant="secondary"
          title={formatMessage('poi.details.reviews.more.info', {numberOfReviews: metaData.count})}
          onPress={() => openReviews()}
        />
      )}
      <View className="flex-row flex-wrap items-center justify-end gap-2">
        <Text size="sm" className="shrink grow">
          {formatMessage('pois.reviews.empty.description.short')}
        </Text>
        <TRButton
          shadow
          variant="headerRounded"
          iconLeading="plus"
          title={formatMessage('pois.reviews.write-review')}
          onPress={writeReview}
        />
      </View>
    </View>
  );
}

const MAX_REVIEWS_WITHOUT_BUTTON = 3;

/** Never shrinks: cards differ in height, and the page below must not jump while swiping. */
function KeepMaxHeight({children}: PropsWithChildren) {
  const [height, setHeight] = useState(0);
  return (
    <View
      className="-mx-3"
      style={{minHeight: height}}
      onLayout={({nativeEvent}) => setHeight(Math.max(height, nativeEvent.layout.height))}
    >
      {children}
    </View>
  );
}
