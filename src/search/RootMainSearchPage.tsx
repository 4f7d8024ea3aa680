import {View} from 'react-native';
import {useIsAfterFirstRender} from '@/core/hooks/useIsAfterFirstRender';
import {MapProvider} from '@/map/MapContext';
import {MAP_BACKGROUND_COLOR} from '@/map/mapState';
import {SearchContextProvider} from './tab/SearchContext';
import {SearchPageContainer} from './tab/SearchPageContainer';

/**
 * The search tab. Its content is rendered one step after the tab bar, so that the bar already
 * responds to presses while the map is being set up.
 */
export function RootMainSearchPage() {
  const isAfterFirstRender = useIsAfterFirstRender();
  if (!isAfterFirstRender)
    return <View className="flex-1" style={{backgroundColor: MAP_BACKGROUND_COLOR}} />;
  return (
    <MapProvider>
      <SearchContextProvider>
        <SearchPageContainer />
      </SearchContextProvider>
    </MapProvider>
  );
}
