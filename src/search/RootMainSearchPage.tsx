import {View} from 'react-native';
import {useAfterFirstPicture} from '@/core/hooks/useAfterFirstPicture';
import {MapProvider} from '@/map/MapContext';
import {MAP_GROUND} from '@/map/mapState';
import {SearchContextProvider} from './tab/SearchContext';
import {SearchPageContainer} from './tab/SearchPageContainer';

/**
 * The search tab: where can you stay around here? It is drawn right after the bar below it, which
 * so takes presses while the map is still being put together.
 */
export function RootMainSearchPage() {
  const isDue = useAfterFirstPicture();
  if (!isDue) return <View className="flex-1" style={{backgroundColor: MAP_GROUND}} />;
  return (
    <MapProvider>
      <SearchContextProvider>
        <SearchPageContainer />
      </SearchContextProvider>
    </MapProvider>
  );
}
