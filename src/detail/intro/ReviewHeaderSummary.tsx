import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {ReviewRating} from '@/ui/cards/ReviewRating';
import {Text} from '@/ui/designSystem/Text';

type Props = {
  /** 0 to 100 */
  ratingPercentage: number;
  ratingOverall: number;
  /** Until it is known, the line stays empty. */
  reviewsCount?: number;
};

export function ReviewHeaderSummary({ratingPercentage, ratingOverall, reviewsCount}: Props) {
  const {formatMessage, formatNumber} = useIntl();
  return (
    <View className="mt-3 flex-row flex-wrap items-center gap-x-2">
      {reviewsCount ? (
        <>
          <View aria-hidden>
            <ReviewRating percentage={ratingPercentage} />
          </View>
          <Text color="secondary">
            <Text weight="bold">{formatNumber(ratingOverall)} </Text>
            {formatMessage(`poi.details.header.review${reviewsCount === 1 ? '' : 's'}`, {
              count: reviewsCount,
            })}
          </Text>
        </>
      ) : (
        <Text color="secondary">
          {reviewsCount === undefined ? ' ' : formatMessage('detail.reviews.empty.text')}
        </Text>
      )}
    </View>
  );
}
