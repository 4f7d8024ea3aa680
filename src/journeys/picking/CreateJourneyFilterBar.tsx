import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {supportedLanguages} from '@/i18n/supportedLanguages';
import {FilterHorizontalScroll} from '@/search/FilterHorizontalScroll';
import type {FilterSet, FilterValue} from '@/search/filters';
import {JOURNEY_FILTER} from '@/search/filtersSlice';
import {SearchField} from '@/search/SearchField';
import {useFilters} from '@/search/useFilters';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {CloseButton} from '@/ui/buttons/CloseButton';

type Props = {
  /** Translated text, not a message id. */
  searchPlaceholder?: string;
  handleSearchNavigation: (searchValue?: string) => void;
  onClose: () => void;
  /** Runs just before the screen with all filters opens. */
  onOpenFiltersScreen?: () => void;
  hideFilters?: boolean;
};

/** The bar at the top of a journey's map: search field, close button and filters for the sites. */
export function CreateJourneyFilterBar({
  searchPlaceholder,
  handleSearchNavigation,
  onClose,
  onOpenFiltersScreen,
  hideFilters = false,
}: Props) {
  return (
    <View className="gap-3">
      <View className="flex-row items-center gap-2.5 px-4">
        <SearchField
          placeholder={searchPlaceholder}
          testId="JourneySearchField"
          onPress={handleSearchNavigation}
        />
        <CloseButton className="self-center" onPress={onClose} />
      </View>
      {!hideFilters && <JourneyFilterStrip onOpen={onOpenFiltersScreen} />}
    </View>
  );
}

function JourneyFilterStrip({onOpen}: {onOpen?: () => void}) {
  const {navigate} = useNavigation();
  const {logEvent} = useAnalytics();
  const {filters, setFilters, toggleFilter} = useFilters(JOURNEY_FILTER);
  const logFilters = (next: FilterSet) =>
    logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SEARCH_FILTERS_APPLY, {filters: next});
  const apply = (next: FilterSet) => {
    logFilters(next);
    setFilters(next);
  };
  const openAll = () => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SEARCH_FILTERS_OPEN);
    onOpen?.();
    const params = {filters, onSettingFilters: apply, source: 'journey_create'} as const;
    navigate(NAVIGATORS.filters, {screen: SCREENS.filter, params});
  };
  const toggle = async (filter: FilterValue) => {
    const next = toggleFilter(filter);
    if (next.includes(filter)) {
      const filterName = await readEnglish(filter.label);
      logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SEARCH_QUICKFILTER, {filterName});
    }
    logFilters(next);
  };
  return (
    <FilterHorizontalScroll
      addShadow
      filters={filters}
      onFilterNavPress={openAll}
      handleAddFilter={(filter) => void toggle(filter)}
      handleSetFilters={apply}
    />
  );
}

/** Analytics get the English name in every language, or the message id if that can't be loaded. */
async function readEnglish(label: FilterValue['label']) {
  if (!label) return '';
  try {
    return (await supportedLanguages.en.messages())[label];
  } catch {
    return label;
  }
}
