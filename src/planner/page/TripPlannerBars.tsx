import type {ComponentProps} from 'react';
import {View, type ViewStyle} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {FilterHorizontalScroll} from '@/search/FilterHorizontalScroll';
import type {FilterSet} from '@/search/filters';
import {ROUTEPLANNER_FILTER} from '@/search/filtersSlice';
import {offlineSortOptions, sortOptions, type SortOption} from '@/search/sortOptions';
import {useFilters} from '@/search/useFilters';
import {cn} from '@/ui/cn';
import {TransitionView} from '@/ui/TransitionView';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {Select} from '@/ui/pickers/Select';

type SortValue = SortOption['value'];
type Props = Pick<ComponentProps<typeof View>, 'onLayout'> & {
  mapIsActive: boolean;
  areFiltersHidden: boolean;
  isSortHidden: boolean;
  sortValue: SortValue;
  onSortChange: (value: SortValue) => void;
};

/** The quick filters, and for the list also its sort order. */
export function TripPlannerBars({
  mapIsActive,
  areFiltersHidden,
  isSortHidden,
  sortValue,
  onSortChange,
  onLayout,
}: Props) {
  const {top} = useSafeAreaInsets();
  const hidden: ViewStyle = {transform: [{translateY: -200 - top}]};
  const items = useIsOffline() ? offlineSortOptions : sortOptions;
  const background = !mapIsActive && 'bg-neutral96';
  return (
    <View className="absolute inset-x-0 top-0" style={pointerEventsBoxNone} onLayout={onLayout}>
      <TransitionView
        className={cn('z-10 py-3', background)}
        style={[pointerEventsBoxNone, areFiltersHidden && hidden]}
      >
        <FilterHorizontalScroll {...useQuickFilters()} addShadow />
      </TransitionView>
      {!mapIsActive && (
        <TransitionView
          className={cn('items-end px-4 pb-3', background)}
          style={isSortHidden && hidden}
        >
          <Select
            items={items}
            initialSort={items.find(({value}) => value.sortBy === sortValue.sortBy)?.type}
            iconName="dropdown"
            style={wide}
            onChange={onSortChange}
          />
        </TransitionView>
      )}
    </View>
  );
}

const wide = {minWidth: 148};

function useQuickFilters() {
  const {navigate} = useNavigation();
  const {filters, setFilters, toggleFilter} = useFilters(ROUTEPLANNER_FILTER);
  const replace = (next: FilterSet) => setFilters(next);
  return {
    filters,
    handleAddFilter: toggleFilter,
    handleSetFilters: replace,
    onFilterNavPress: () =>
      navigate(NAVIGATORS.filters, {
        screen: SCREENS.filter,
        params: {filters, returnScreen: SCREENS.tripPlannerDetail, onSettingFilters: replace},
      }),
  };
}
