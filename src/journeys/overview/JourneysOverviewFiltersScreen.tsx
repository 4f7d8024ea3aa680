import {ScrollView, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_ANDROID} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {CountryFilter} from './filters/CountryFilter';
import {FilterGroup} from './filters/FilterGroup';
import {FilterHeader} from './filters/FilterHeader';
import {QuickFilters} from './filters/QuickFilters';
import {TravelDistanceFilter, TravelDurationFilter} from './filters/TravelFilters';
import {useFiltersDraft} from './filters/useFiltersDraft';
import {TagFilters} from './filters/TagFilters';

/** All filters for journeys. They are applied only when the user presses "View journeys". */
export function JourneysOverviewFiltersScreen() {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const {top, bottom} = useSafeAreaInsets();
  const {draft, toggle, toggleFavorites, clear, apply} = useFiltersDraft();
  return (
    <View className="flex-1 bg-white" style={IS_ANDROID && {paddingTop: top}}>
      <FilterHeader onClose={goBack} />
      <ScrollView
        contentContainerClassName="gap-6 px-4 pt-3"
        contentContainerStyle={{paddingBottom: bottom + 100}}
      >
        <QuickFilters selectedFilters={draft.quickFilters} onToggleFavorites={toggleFavorites} />
        <CountryFilter
          onlyFavorites={draft.quickFilters.favorites}
          selectedCountries={draft.countries}
          onToggle={(code) => toggle('countries', code)}
        />
        <FilterGroup title={formatMessage('journeys.filters.tags')}>
          <TagFilters selectedTags={draft.tags} onToggle={(id) => toggle('tags', id)} />
        </FilterGroup>
        <FilterGroup title={formatMessage('journeys.filters.travelDistance')}>
          <TravelDistanceFilter
            selectedOptions={draft.travelDistance}
            onToggle={(option) => toggle('travelDistance', option)}
          />
        </FilterGroup>
        <FilterGroup title={formatMessage('journeys.filters.travelDuration')}>
          <TravelDurationFilter
            selectedOptions={draft.travelDuration}
            onToggle={(option) => toggle('travelDuration', option)}
          />
        </FilterGroup>
      </ScrollView>
      <View
        className="absolute inset-x-0 bottom-0 flex-row gap-3 border-t border-ui-outline bg-white px-4 pt-3"
        style={{paddingBottom: bottom + 12}}
      >
        <TRButton
          variant="secondary"
          title={formatMessage('journeys.filters.clearFilters')}
          className="max-w-1/2"
          onPress={clear}
        />
        <TRButton
          variant="CTAPineGreen"
          title={formatMessage('journeys.filters.viewJourneys')}
          className="flex-1"
          onPress={() => {
            apply();
            goBack();
          }}
        />
      </View>
    </View>
  );
}
