import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {FilterContent} from '../../filters';
import {GroupTitle} from './GroupTitle';
import {StarRating} from './StarRating';

type Props = {
  /** A message id. */
  text: string;
  activeFilter?: FilterContent;
  onSelectRating: (rating: number) => void;
};

/** The lowest rating that a site may have. */
export function RatingComponent({text, activeFilter, onSelectRating}: Props) {
  const {formatNumber} = useIntl();
  return (
    <View className="gap-3">
      <GroupTitle>{text}</GroupTitle>
      <View className="gap-2">
        {ratings.map((row) => (
          <View key={row[0]} className="flex-row gap-2">
            {row.map((rating) => (
              <StarRating
                key={rating}
                text={`${formatNumber(rating)}+`}
                rating={rating}
                selected={Number(activeFilter) === rating}
                onSelect={() => onSelectRating(rating)}
              />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

const ratings = [
  [1.5, 2.5],
  [3.5, 4.5],
] as const;
