import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {IS_IOS} from '@/core/platformFlags';
import {useMapRegion} from '@/map/MapContext';
import {GLOBAL_FILTER} from '../filtersSlice';
import {useNoResultsText} from '../useNoResultsText';
import {useFilters} from '../useFilters';
import {useSearchResultsMap} from '../useSearchResultsMap';
import {useShowResultsOnMap} from '../useShowResultsOnMap';
import {NoResultsOnMap} from '../NoResultsOnMap';

/** Puts the results on the map. Shows a message if there are none, or if there is no connection. */
export function ResultPins({isMapVisible}: {isMapVisible: boolean}) {
  const message = useNoResultsText();
  const {top} = useSafeAreaInsets();
  const {region} = useMapRegion();
  const {filters} = useFilters(GLOBAL_FILTER);
  const {results} = useSearchResultsMap(region, filters);
  useShowResultsOnMap(results);
  const {mode, isConnected} = useNetworkInfo();
  const isEmpty = results
    ? !results.markers?.length && !results.clusters?.length
    : mode === NetworkMode.ONLINE && isConnected === false;
  return (
    isMapVisible &&
    isEmpty && (
      <View className="absolute inset-x-0" style={{top: top + (IS_IOS ? 126 : 136)}}>
        <NoResultsOnMap message={message} />
      </View>
    )
  );
}
