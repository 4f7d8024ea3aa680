import {StatusBar, View} from 'react-native';
import {StackActions, useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {Routes} from '@/core/navigation/routes';
import {SCREENS} from '@/core/screens';
import {GLOBAL_FILTER} from '../filtersSlice';
import {useFilters} from '../useFilters';
import {FilterPageContainer} from './FilterPageContainer';
import {useCloseFilters} from './useCloseFilters';

/** The screen with all filters of a search. */
export function RootFiltersPage() {
  const {params} = useRoute<RouteProp<Routes, 'filterScreen'>>();
  // After a link or a reload, no screen waits for the filters, so they are those of the search tab.
  const {setFilters} = useFilters(GLOBAL_FILTER);
  const {top} = useSafeAreaInsets();
  const navigation = useNavigation();
  const closeFilters = useCloseFilters();
  const returnScreen = params?.returnScreen;
  return (
    <View className="flex-1 bg-white" style={{paddingTop: top}}>
      <StatusBar barStyle="dark-content" />
      <FilterPageContainer
        params={{onSettingFilters: setFilters, ...params}}
        dismiss={() =>
          returnScreen ? navigation.dispatch(StackActions.popTo(returnScreen)) : closeFilters()
        }
        handleSavedFiltersNav={() =>
          navigation.dispatch(StackActions.replace(SCREENS.savedFilters, params))
        }
      />
    </View>
  );
}
