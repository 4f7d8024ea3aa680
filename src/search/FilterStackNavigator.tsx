import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {RootFiltersPage} from './filterScreen/RootFiltersPage';
import {RootSavedFiltersPage} from './filterScreen/RootSavedFiltersPage';

/** Its two screens take each other's place, so that closing either leads back to the opener. */
export const FilterStackNavigator = () => (
  <Stack.Navigator screenOptions={{headerShown: false}}>
    <Stack.Screen name={SCREENS.filter} component={RootFiltersPage} initialParams={{filters: []}} />
    <Stack.Screen name={SCREENS.savedFilters} component={RootSavedFiltersPage} />
  </Stack.Navigator>
);
