import {View} from 'react-native';
import {useAfterFirstPicture} from '@/core/hooks/useAfterFirstPicture';
import {MapProvider} from '@/map/MapContext';
import {MAP_GROUND} from '@/map/mapState';
import {SearchContextProvider} from './tab/SearchContext';
import {SearchPageContainer} from './tab/SearchPageContainer';

/**
 * The search tab. Its content is rendered one step after the tab bar, so that the bar already
 * responds to presses while the map is being set up.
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
