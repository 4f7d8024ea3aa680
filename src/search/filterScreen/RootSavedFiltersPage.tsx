import {View} from 'react-native';
import {StackActions, useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {Routes} from '@/core/navigation/routes';
import {SCREENS} from '@/core/screens';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {SavedFilterPageContainer} from './SavedFilterPageContainer';
import {useCloseFilters} from './useCloseFilters';

/** The saved filter sets. A chosen set opens in the filter screen, but isn't applied yet. */
export function RootSavedFiltersPage() {
  const {params} = useRoute<RouteProp<Routes, 'savedFiltersScreen'>>();
  const {top} = useSafeAreaInsets();
  const navigation = useNavigation();
  const closeFilters = useCloseFilters();
  return (
    <View className="flex-1 bg-white" style={{paddingTop: top}}>
      <View className="px-4 pt-4 pb-2">
        <CloseButton onPress={closeFilters} />
      </View>
      <SavedFilterPageContainer
        dismiss={(selectedSavedFilters) =>
          selectedSavedFilters
            ? navigation.dispatch(
                StackActions.replace(SCREENS.filter, {...params, selectedSavedFilters}),
              )
            : closeFilters()
        }
      />
    </View>
  );
}
