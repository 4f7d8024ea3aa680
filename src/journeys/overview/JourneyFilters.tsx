import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {FilterItem} from '@/ui/buttons/FilterItem';
import {useJourneyFiltersStore} from '../data/journeyFiltersStore';

/** The chips above the journeys: one opens all filters, the other one toggles the favourites. */
export function JourneyFilters() {
  const {navigate} = useNavigation();
  const {formatMessage} = useIntl();
  const {quickFilters, appliedFiltersCount, toggleFavorites} = useJourneyFiltersStore();
  const title = formatMessage('quickfilters.label.filters');
  return (
    <View className="flex-row gap-2 px-4">
      <FilterItem
        isNotMainBtn
        iconName="list"
        title={appliedFiltersCount ? `${title} · ${appliedFiltersCount}` : title}
        itemStyle="tr-shadow-xs"
        onPress={() => navigate(SCREENS.journeysOverviewFilters)}
      />
      <FilterItem
        title={formatMessage('journeys.filters.favourites')}
        isActive={quickFilters.favorites}
        itemStyle="tr-shadow-xs"
        onPress={toggleFavorites}
      />
    </View>
  );
}
