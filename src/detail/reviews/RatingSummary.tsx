import {View} from 'react-native';
import type {MetaDataResponse} from '@/api/apiV2/types.gen';
import {useIsTokenLoading} from '@/core/useIsTokenLoading';
import {useIntl} from '@/i18n/IntlProvider';
import {useReviewMetadataById} from '@/locations/reviews/reviewMetadata';
import {usePagedReviewsByPoiIdNativeApp} from '@/locations/reviews/useReviews';
import {ReviewRating} from '@/ui/cards/ReviewRating';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {ImagesGroup} from './ImagesGroup';
import {RatingChart} from './RatingChart';

type Props = {
  /** The average, if it is known. */
  rating?: number;
  /** Comes with the list of reviews. Until that has loaded, `useReviewMetadataById` is used. */
  metaData?: MetaDataResponse;
  /** The site's id in API v1. */
  id: number;
  /** "small" has the number of reviews instead of the heading and the profile photos. */
  style?: 'default' | 'small';
};

/** Average rating of a site, and how many reviews gave how many stars. */
export function RatingSummary({rating, metaData, id, style = 'default'}: Props) {
  const {formatMessage, formatNumber} = useIntl();
  const isWaiting = useIsTokenLoading();
  const reviewMetadata = useReviewMetadataById(isWaiting ? undefined : id);
  const numberOfReviews = metaData?.count ?? reviewMetadata.numberOfReviews;
  const [newest] = usePagedReviewsByPoiIdNativeApp(isWaiting ? undefined : id);
  const isSmall = style === 'small';
  return (
    <>
      {!isSmall && (
        <Heading size="lg" className="font-semibold">
          {formatMessage('pois.reviews.title')}
        </Heading>
      )}
      <View className="flex-row gap-6">
        <View className="justify-center gap-2">
          <View className="min-h-[68px] gap-2">
            {rating !== undefined && (
              <>
                <Text weight="semibold" className="text-[40px] leading-[44px]">
                  {formatNumber(rating)}
                </Text>
                <ReviewRating percentage={(rating / 5) * 100} />
              </>
            )}
          </View>
          {isSmall ? (
            <Text size="sm" color="secondary">
              {numberOfReviews === undefined
                ? ' '
                : formatMessage(`poi.details.header.review${numberOfReviews === 1 ? '' : 's'}`, {
                    count: numberOfReviews,
                  })}
            </Text>
          ) : (
            <ImagesGroup
              userProfiles={newest?.map((review) => review?.user?.profilePhoto)}
              numberOfReviews={numberOfReviews}
            />
          )}
        </View>
        <RatingChart
          numberOfReviews={numberOfReviews}
          ratingsByStar={metaData?.ratings ?? reviewMetadata.ratingsByStar}
        />
      </View>
    </>
  );
}
