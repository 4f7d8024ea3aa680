import {View} from 'react-native';
import {useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {useUserInteracted} from '@/map/MapContext';
import {RootSearchListPage} from '../list/RootSearchListPage';
import {readSort} from './readParams';
import {RootSearchMapPage} from './RootSearchMapPage';
import {SearchVisualType, useSearchContext} from './SearchContext';
import {useSearchPage} from './useSearchPage';

/** Shows one search as a map or as a list. The map stays behind the list, so that it needn't load again. */
export function SearchPageContainer() {
  const {params = noParams} = useRoute<RouteProp<Routes, 'rootSearchPage'>>();
  const {showSearchVisualType} = useSearchContext();
  const {userInteracted} = useUserInteracted();
  const {selectedPlace, cameraTarget, markUserInteraction, switchView, openSearch} =
    useSearchPage(params);
  return (
    <View className="flex-1 bg-ui-page-background">
      <RootSearchMapPage
        params={params}
        cameraTarget={cameraTarget}
        showSearchVisualType={showSearchVisualType}
        handleMapSwitch={switchView}
        handleSearchNavigation={openSearch}
        markUserInteraction={markUserInteraction}
      />
      {showSearchVisualType === SearchVisualType.List && (
        <View className="absolute inset-0 bg-ui-page-background">
          <RootSearchListPage
            showSearchVisualType={showSearchVisualType}
            selectedLocation={selectedPlace}
            userInteracted={userInteracted}
            initialSortType={readSort(params)}
            onMapSwitchPress={switchView}
            onSearchPress={openSearch}
          />
        </View>
      )}
    </View>
  );
}

const noParams = {};
