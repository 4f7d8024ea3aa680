import type {ReactNode} from 'react';
import {View, type ViewStyle} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useMapStore} from '@/map/MapContext';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TransitionView} from '@/ui/TransitionView';
import {FilterHorizontalScroll} from '../FilterHorizontalScroll';
import type {FilterSet, FilterValue} from '../filters';
import {GLOBAL_FILTER} from '../filtersSlice';
import {getFilterChangeEventData} from '../handleChangeFilters';
import {MapListToggle} from '../MapListToggle';
import {SearchField} from '../SearchField';
import type {PickedItem} from '../searchPageParams';
import {useFilters} from '../useFilters';
import {SearchVisualType} from './SearchContext';

type Props = {
  /** Opens the search screen with this text. */
  handleSearchNavigation: (text?: string) => void;
  handleMapSwitch: () => void;
  showSearchVisualType: SearchVisualType;
  /** The key of the filters to use. Default: `GLOBAL_FILTER`. */
  filterkey?: string;
  /** Passed on to the filter screen. */
  initialFilters?: FilterSet;
  parentType?: string;
  parentId?: string;
  selectedLocation?: PickedItem;
  /** Hides the quick filters with an animation. */
  hideFilters?: boolean;
  /** Shown below the quick filters, and hidden together with them. */
  children?: ReactNode;
};

/** The top bar of both views: search field, switch between map and list, and quick filters. */
export function SearchFilterBar({
  handleSearchNavigation,
  handleMapSwitch,
  showSearchVisualType,
  hideFilters = false,
  children,
  ...search
}: Props) {
  const quickFilterProps = useQuickFilters(showSearchVisualType, search);
  return (
    <View>
      <View className="z-10 flex-row gap-2 px-4">
        <SearchField testId="SearchField" onPress={handleSearchNavigation} />
        <MapListToggle
          showMap={showSearchVisualType === SearchVisualType.Map}
          addShadow
          onPress={handleMapSwitch}
        />
      </View>
      <TransitionView className="pt-3" style={hideFilters && hiddenStyle}>
        <FilterHorizontalScroll {...quickFilterProps} addShadow />
        {children}
      </TransitionView>
    </View>
  );
}

type Search = Pick<
  Props,
  'filterkey' | 'initialFilters' | 'parentId' | 'parentType' | 'selectedLocation'
>;

function useQuickFilters(source: SearchVisualType, {filterkey = GLOBAL_FILTER, ...search}: Search) {
  const map = useMapStore();
  const navigation = useNavigation();
  const {logEvent} = useAnalytics();
  const {filters, setFilters, toggleFilter} = useFilters(filterkey);
  return {
    filters,
    handleSetFilters: (next: FilterSet) => setFilters(next),
    onFilterNavPress: () => {
      const {region, setSelectedMarkerId} = map.getState();
      setSelectedMarkerId(undefined);
      logEvent(ANALYTICS_EVENT.SEARCH_OPEN_FILTERS, {source});
      navigation.navigate(NAVIGATORS.filters, {
        screen: SCREENS.filter,
        params: {
          ...search,
          filters,
          region,
          onSettingFilters: (next: FilterSet) => setFilters(next),
        },
      });
    },
    handleAddFilter: (filter: FilterValue) => {
      const next = toggleFilter(filter);
      logEvent(ANALYTICS_EVENT.SEARCH_QUICK_FILTERS, {
        source,
        ...getFilterChangeEventData(filter, next),
      });
    },
  };
}

/** Also transparent, or it would show in the gap between the search field and the switch. */
const hiddenStyle: ViewStyle = {transform: [{translateY: -65}], opacity: 0, pointerEvents: 'none'};
