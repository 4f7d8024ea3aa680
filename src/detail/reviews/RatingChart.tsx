import {View} from 'react-native';
import type {MetaDataResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {colors} from '@/ui/theme/palette';

type Props = {
  numberOfReviews?: number;
  /** Without them all bars are empty. */
  ratingsByStar?: Partial<MetaDataResponse['ratings']>;
};

/** How many reviews gave five stars, four, and so on. */
export function RatingChart({numberOfReviews, ratingsByStar}: Props) {
  const {formatMessage} = useIntl();
  return (
    <View aria-hidden={!ratingsByStar} className="flex-1 justify-between gap-1">
      {ROWS.map(([stars, name]) => {
        const count = ratingsByStar?.[name] ?? 0;
        const reviews = formatMessage(`poi.details.header.review${count === 1 ? '' : 's'}`, {
          count,
        });
        return (
          <View
            key={stars}
            accessible
            role="img"
            aria-label={`${stars} / 5: ${reviews}`}
            className="flex-row items-center gap-2"
          >
            <Text size="sm" color="secondary" className="min-w-3">
              {stars}
            </Text>
            <View className="h-2 flex-1 overflow-hidden rounded-full bg-neutral92">
              <View
                className="h-full rounded-full"
                style={{
                  width: `${numberOfReviews ? (count / numberOfReviews) * 100 : 0}%`,
                  backgroundColor: colors.mediumSeaGreen,
                }}
              />
            </View>
          </View>
        );
      })}
    </View>
  );
}

const ROWS = [
  [5, 'fiveStar'],
  [4, 'fourStar'],
  [3, 'threeStar'],
  [2, 'twoStar'],
  [1, 'oneStar'],
] as const;
