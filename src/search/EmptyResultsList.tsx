import {View} from 'react-native';
import {LocationCardSkeleton} from '@/locations/cards/LocationCardSkeleton';
import {Text} from '@/ui/designSystem/Text';
import {useNoResultsText} from './useNoResultsText';

/** Fills an empty list of results: with placeholders while it loads, otherwise with a text. */
export const EmptyResultsList = ({isLoading}: {isLoading: boolean}) =>
  isLoading ? (
    <View className="gap-3 px-3 pb-3">
      {[1, 2, 3, 4, 5].map((card) => (
        <LocationCardSkeleton key={card} />
      ))}
    </View>
  ) : (
    <NoResultsText />
  );

const NoResultsText = () => (
  <Text size="sm" color="secondary" className="px-7 py-6 text-center">
    {useNoResultsText()}
  </Text>
);
