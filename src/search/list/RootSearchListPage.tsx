import {useState} from 'react';
import {View, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_IOS} from '@/core/platformFlags';
import {useMapRegion} from '@/map/MapContext';
import {useUserPosition} from '@/map/position';
import {cn} from '@/ui/cn';
import {TransitionView} from '@/ui/TransitionView';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {useScrollingHeader} from '@/ui/useScrollingHeader';
import {testProperties} from '@/ui/testProperties';
import {GLOBAL_FILTER} from '../filtersSlice';
import {ResultFiltersProvider} from '../ResultFiltersProvider';
import type {PickedItem} from '../searchPageParams';
import type {SortType} from '../sortOptions';
import type {SearchVisualType} from '../tab/SearchContext';
import {SearchFilterBar} from '../tab/SearchFilterBar';
import {useFilters} from '../useFilters';
import {CountRow} from './CountRow';
import {ResultsList} from './ResultsList';
import {useSearchList} from './useSearchList';

type Props = {
  onMapSwitchPress: () => void;
  /** Opens the search screen with this text. */
  onSearchPress: (text?: string) => void;
  showSearchVisualType: SearchVisualType;
  selectedLocation?: PickedItem;
  userInteracted?: boolean;
  initialSortType?: SortType;
  parentId?: string;
  parentType?: string;
};

/** The list of the same sites that the map shows. */
export function RootSearchListPage({
  onMapSwitchPress,
  onSearchPress,
  userInteracted,
  initialSortType,
  ...searchBarProps
}: Props) {
  const {selectedLocation} = searchBarProps;
  const {region} = useMapRegion();
  const {filters} = useFilters(GLOBAL_FILTER);
  const {position} = useUserPosition();
  const search = useSearchList({
    selectedLocation,
    region,
    initialSortType,
    filters,
    position,
    userInteracted,
  });
  const {isCountHidden, areFiltersHidden, onScroll} = useScrollingHeader();
  const top = useSafeAreaInsets().top + (IS_IOS ? 0 : 10);
  // Starts with the usual height, so that the first cards don't move. Large fonts make it higher.
  const [headerHeight, setHeaderHeight] = useState(top + HEADER_HEIGHT);
  const hiddenHeight =
    (isCountHidden ? COUNT_HEIGHT : 0) + (areFiltersHidden ? QUICK_FILTERS_HEIGHT : 0);
  return (
    <View className="flex-1 bg-neutral96" {...testProperties('searchListScreen')}>
      {/* Drawn over the list, but first for screen readers and the Tab key. */}
      <View
        className="absolute inset-x-0 top-0 z-10"
        style={[pointerEventsBoxNone, {paddingTop: top}]}
        // Browsers report a height of 0 while another screen covers this one.
        onLayout={({nativeEvent: {layout}}) => layout.height && setHeaderHeight(layout.height)}
      >
        <TransitionView
          className={cn('absolute inset-0 bg-neutral96', areFiltersHidden && 'tr-shadow')}
          style={slideUp(hiddenHeight)}
        />
        <View className="z-10" style={pointerEventsBoxNone}>
          <SearchFilterBar
            {...searchBarProps}
            handleMapSwitch={onMapSwitchPress}
            handleSearchNavigation={onSearchPress}
            hideFilters={areFiltersHidden}
          />
        </View>
        <TransitionView className="pt-5 pb-[21px]" style={isCountHidden && hiddenCountStyle}>
          <CountRow
            total={search.results?.total}
            isLoading={search.isLoading}
            hasFailed={search.error !== undefined}
            searchKey={search.searchKey}
            sortValue={search.sortValue}
            onSortChange={search.setSortValue}
            onRetry={search.hasNextPageFailed ? undefined : search.retry}
          />
        </TransitionView>
      </View>
      <ResultFiltersProvider>
        <ResultsList search={search} top={headerHeight} onScroll={onScroll} />
      </ResultFiltersProvider>
    </View>
  );
}

/** The height of the search field, the quick filters and the count together. */
const HEADER_HEIGHT = 178;
const COUNT_HEIGHT = 58;
const QUICK_FILTERS_HEIGHT = 60;

const slideUp = (height: number): ViewStyle => ({transform: [{translateY: -height}]});
const hiddenCountStyle: ViewStyle = {...slideUp(115), opacity: 0, pointerEvents: 'none'};
