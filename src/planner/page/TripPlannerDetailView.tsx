import {useLayoutEffect, useState, type ComponentProps} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {LocationCardPreview} from '@/map/LocationCardPreview';
import {useSelectedMarker} from '@/map/MapContext';
import {ROUTEPLANNER_FILTER} from '@/search/filtersSlice';
import {ResultFiltersProvider} from '@/search/ResultFiltersProvider';
import {sortOptions} from '@/search/sortOptions';
import {RetryNotice} from '@/ui/RetryNotice';
import {useScrollingHeader} from '@/ui/useScrollingHeader';
import {TripPlannerBars} from './TripPlannerBars';
import {TripPlannerDetailPageHeader} from './TripPlannerDetailPageHeader';
import {TripPlannerList} from './TripPlannerList';
import {TripPlannerMapView} from './TripPlannerMapView';
import {useRouteplanner} from './useRouteplanner';
import {useTripSearch} from './useTripSearch';

/** The sites along a trip, on a map or as a list. */
export function TripPlannerDetailView() {
  const {suggestions, suggestionsCount, hasFailed, isUnreachable, retry, ...search} =
    useTripSearch();
  const [sortValue, setSortValue] = useState(byDistance);
  const [mapIsActive, setMapIsActive] = useState(true);
  const [barsHeight, setBarsHeight] = useState(0);
  const {isCountHidden, areFiltersHidden, onScroll, showAll} = useScrollingHeader();
  const switchView = (isMap: boolean) => {
    showAll();
    setMapIsActive(isMap);
  };
  useHeader({
    suggestionsCount,
    mapIsActive,
    setMapIsActive: switchView,
    addShadow: areFiltersHidden,
  });
  return (
    <View className="flex-1 overflow-hidden bg-white">
      <TripPlannerMapView sortValue={sortValue} {...search} />
      <ResultFiltersProvider filterkey={ROUTEPLANNER_FILTER}>
        {mapIsActive ? (
          <SelectedLocation />
        ) : (
          <TripPlannerList items={suggestions} top={barsHeight} onScroll={onScroll} />
        )}
      </ResultFiltersProvider>
      {mapIsActive && !suggestions && (
        <View className="pointer-events-none absolute inset-0 items-center justify-center">
          <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
        </View>
      )}
      {hasFailed && (
        <View className="absolute inset-0 bg-white">
          <RetryNotice
            text={isUnreachable ? 'routeplanner.form.error.no-directions' : undefined}
            onRetry={retry}
          />
        </View>
      )}
      <TripPlannerBars
        mapIsActive={mapIsActive}
        areFiltersHidden={areFiltersHidden}
        isSortHidden={isCountHidden}
        sortValue={sortValue}
        onSortChange={setSortValue}
        // In browsers, the height is 0 while another screen covers this one.
        onLayout={({nativeEvent: {layout}}) => layout.height && setBarsHeight(layout.height)}
      />
    </View>
  );
}

const byDistance = sortOptions.find(({type}) => type === 'DISTANCE')!.value;

function SelectedLocation() {
  const {selectedMarkerId, setSelectedMarkerId} = useSelectedMarker();
  return (
    <LocationCardPreview
      poiId={selectedMarkerId}
      source={DetailPageContainerSource.tripplannerMap}
      closePreview={() => setSelectedMarkerId(undefined)}
    />
  );
}

type HeaderProps = ComponentProps<typeof TripPlannerDetailPageHeader>;

function useHeader(props: Omit<HeaderProps, 'waypoints' | 'routes'>) {
  const navigation = useNavigation();
  const {waypoints, routes} = useRouteplanner();
  useLayoutEffect(() => {
    navigation.setOptions({
      header: () => <TripPlannerDetailPageHeader {...{waypoints, routes}} {...props} />,
    });
  });
}
