import {View} from 'react-native';
import {TypeFilter} from '@/search/TypeFilter';
import type {JourneyFilters} from '../../data/journeyFiltersStore';

type Props = {
  selectedFilters: JourneyFilters['quickFilters'];
  onToggleFavorites: () => void;
};

/** The filters that need no more than one press. */
export const QuickFilters = ({selectedFilters, onToggleFavorites}: Props) => (
  <View className="h-[70px] w-1/2 pr-1.5">
    <TypeFilter
      icon="heart"
      text="journeys.filters.favourites"
      isSelected={selectedFilters.favorites}
      onPress={onToggleFavorites}
    />
  </View>
);
