import {useEffect, useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {IS_IOS} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {useMapRegion} from '@/map/MapContext';
import {EnteringView} from '@/ui/EnteringView';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {GLOBAL_FILTER} from '../filtersSlice';
import {useNoResultsText} from '../useNoResultsText';
import {useFilters} from '../useFilters';
import {useSearchResultsMap} from '../useSearchResultsMap';
import {useShowResultsOnMap} from '../useShowResultsOnMap';
import {NoResultsOnMap} from '../NoResultsOnMap';

/** Puts the results on the map. If there are none, or not yet, it explains why. */
export function ResultPins({isMapVisible}: {isMapVisible: boolean}) {
  const {top} = useSafeAreaInsets();
  const {region} = useMapRegion();
  const {filters} = useFilters(GLOBAL_FILTER);
  const search = useSearchResultsMap(region, filters);
  useShowResultsOnMap(search.results);
  return (
    isMapVisible && (
      <View
        className="absolute inset-x-0"
        style={[pointerEventsBoxNone, {top: top + (IS_IOS ? 126 : 136)}]}
      >
        <Notice {...search} />
      </View>
    )
  );
}

function Notice({results, isLoading, error, retry}: ReturnType<typeof useSearchResultsMap>) {
  const {formatMessage} = useIntl();
  const noResultsText = useNoResultsText();
  const {mode, isConnected} = useNetworkInfo();
  const isEmpty = results
    ? !results.markers?.length && !results.clusters?.length
    : mode === NetworkMode.ONLINE && isConnected === false;
  if (isEmpty) return <NoResultsOnMap message={noResultsText} />;
  if (results) return null;
  if (error && retry) {
    return <NoResultsOnMap message={formatMessage('error.general')} onRetry={retry} />;
  }
  return isLoading && <SlowSearchIndicator />;
}

/** Most responses arrive before it appears, so that it doesn't flicker while the map is moved. */
function SlowSearchIndicator() {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), SLOW_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    isSlow && (
      <EnteringView className="self-center rounded-full bg-white p-2 tr-shadow">
        <ActivityIndicator colorClassName="accent-brand-tr-green" />
      </EnteringView>
    )
  );
}
const SLOW_AFTER_MS = 1000;
