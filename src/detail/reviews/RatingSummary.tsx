import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {useReviewMetadataById} from '@/locations/reviewMetadata';
import {usePagedReviewsByPoiIdNativeApp} from '@/locations/useReviews';
import {ReviewRating} from '@/ui/cards/ReviewRating';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {ImagesGroup} from './ImagesGroup';
import {RatingChart} from './RatingChart';

type Props = {
  rating?: number;
  /** Until they are loaded, the site's own record tells, and until then nothing does. */
  numberOfReviews?: number;
  /** Of the site. */
  id: number;
  /** The small one has the number of reviews in place of heading and faces. */
  style?: 'default' | 'small';
};

/** What all reviews of a site come to. */
export function RatingSummary({rating = 0, id, style = 'default', ...props}: Props) {
  const {formatMessage, formatNumber} = useIntl();
  const metadata = useReviewMetadataById(id);
  const {numberOfReviews = metadata.numberOfReviews || undefined} = props;
  const [newest] = usePagedReviewsByPoiIdNativeApp(id);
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
          <Text weight="semibold" className="text-[40px] leading-[44px]">
            {formatNumber(rating)}
          </Text>
          <ReviewRating percentage={(rating / 5) * 100} />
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
        {/* Both from one record: the phone may have only some of the reviews. */}
        <RatingChart {...metadata} />
      </View>
    </>
  );
}
