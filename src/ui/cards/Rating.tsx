import {Text, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Icon} from '../Icon';

/** The average rating and the number of reviews, or a text that there are none. */
export function Rating({rating, numberOfReviews}: {rating: number; numberOfReviews: number}) {
  const {formatMessage} = useIntl();
  const isRated = numberOfReviews > 0;
  return (
    <View className="mt-1 flex-row flex-wrap items-center gap-x-2">
      {isRated && <StarRating rating={rating} />}
      <Text className="shrink font-radioCanada text-[14px] leading-[20px] text-neutral40">
        {isRated
          ? formatMessage(`poi.details.header.review${numberOfReviews === 1 ? '' : 's'}`, {
              count: numberOfReviews,
            })
          : formatMessage('detail.reviews.empty.text')}
      </Text>
    </View>
  );
}

/** Shows up to three decimals. Round the rating first if you want fewer. */
export const StarRating = ({rating}: {rating: number}) => (
  <View className="flex-row items-center rounded-[8px] rounded-tl-[2px] bg-brand-tr-green py-[2px] pr-[8px] pl-[6px]">
    <Icon name="star_rating" size={16} fill="white" />
    <Text className="ml-1 font-radioCanada text-[14px] leading-[20px] font-semibold text-white">
      {useIntl().formatNumber(rating)}
    </Text>
  </View>
);
