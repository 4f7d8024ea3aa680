import {ActivityIndicator, FlatList, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {Poi} from '@/api/apiV1/types.gen';
import type {MetaDataResponse} from '@/api/apiV2/types.gen';
import {POI_TYPES} from '@/core/constants';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useNumberParam} from '@/core/navigation/useNumberParam';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {IS_ANDROID} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {usePoiById} from '@/locations/records/pois';
import {useLocationReviews} from '@/locations/reviews/useLocationReviews';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {TRButton} from '@/ui/buttons/TRButton';
import {EmptyActionView} from '@/ui/cards/EmptyActionView';
import {SmallInfoCard} from '@/ui/cards/SmallInfoCard';
import {Heading} from '@/ui/designSystem/Heading';
import {cardListProps} from '@/ui/rows/cardListProps';
import {ListFailure} from '@/ui/rows/ListFailure';
import {RatingSummary} from './reviews/RatingSummary';
import {ReviewsOverview} from './reviews/ReviewsOverview';
import {useScrollToReview} from './reviews/useScrollToReview';
import {useOpenReviewForm} from './reviews/useOpenReviewForm';

declare module '@/core/screens' {
  interface RouteParams {
    reviewsModalScreen: {
      /** The site's id in API v1. */
      poiId: number;
      /** The review to show first, by its place in the list. */
      selectedReviewIndex?: number;
    };
  }
}

export function ReviewsModalScreen() {
  const {top, bottom} = useSafeAreaInsets();
  const {goBack} = useNavigation();
  const poiId = useNumberParam('poiId');
  const [poi] = usePoiById(poiId);
  const {reviews, metaData, isLoading, error, retry} = useLocationReviews({
    poiId: `${poiId}`,
  });
  const selectedReviewIndex = useNavigationParam('selectedReviewIndex', 0);
  const {list, header, row} = useScrollToReview(reviews, selectedReviewIndex);
  return (
    <View
      className="flex-1 bg-ui-surface-container"
      style={{paddingTop: top + (IS_ANDROID ? 10 : 0)}}
    >
      <CloseButton className="mx-5 mb-3" onPress={goBack} />
      <FlatList
        {...cardListProps}
        {...list}
        data={reviews}
        keyExtractor={({id}, index) => `${id},${index}`}
        renderItem={({item, index}) => (
          <View ref={index === selectedReviewIndex ? row : undefined} collapsable={false}>
            <ReviewsOverview
              review={item}
              disableProfileLink={poi?.type === POI_TYPES.MICROCAMPING}
            />
          </View>
        )}
        extraData={poi?.type}
        showsVerticalScrollIndicator={false}
        contentContainerClassName="grow gap-3 px-5"
        contentContainerStyle={{paddingBottom: bottom}}
        ListHeaderComponent={
          <View ref={header} collapsable={false}>
            <Header poiId={poiId} poi={poi} metaData={metaData} />
          </View>
        }
        ListEmptyComponent={
          isLoading ? (
            <Spinner size="large" />
          ) : error ? (
            <ListFailure onRetry={retry} />
          ) : (
            <EmptyActionView text="detail.reviews.empty.text" />
          )
        }
        ListFooterComponent={<Footer isLoading={isLoading} />}
      />
    </View>
  );
}

type HeaderProps = {poiId: number; poi?: Poi; metaData?: MetaDataResponse};

function Header({poiId, poi, metaData}: HeaderProps) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const openForm = useOpenReviewForm(poiId);
  return (
    <View className="gap-4">
      <View className="rounded-[20px] bg-white p-4">
        <RatingSummary style="small" rating={poi?.rating} metaData={metaData} id={poiId} />
      </View>
      <TRButton
        variant="CTARounded"
        iconTrailing="addReview"
        title={formatMessage('pois.reviews.write-review')}
        className="self-end"
        onPress={() => {
          logEvent(ANALYTICS_EVENT.ADDREVIEW_FROM_MODAL, {sitecode: poi?.sitecode ?? ''});
          openForm();
        }}
      />
      <Heading size="lg" className="font-semibold">
        {formatMessage('pois.reviews.title')}
      </Heading>
    </View>
  );
}

function Footer({isLoading}: {isLoading: boolean}) {
  const {formatMessage} = useIntl();
  return (
    <View className="gap-3 pb-4">
      {useIsOffline() && (
        <SmallInfoCard
          severity="info"
          title={formatMessage('reviews.model.info.message.offline')}
        />
      )}
      {isLoading && <Spinner size="small" />}
    </View>
  );
}

const Spinner = ({size}: {size: 'small' | 'large'}) => (
  <ActivityIndicator size={size} className="py-4" colorClassName="accent-brand-tr-green" />
);
