import {Stack, useStackScreens} from '@/core/navigation/screenTable';
import {SCREENS} from '@/core/screens';

/** Its two screens take each other's place, so that closing either leads back to the opener. */
export function FilterStackNavigator() {
  const screen = useStackScreens();
  return (
    <Stack.Navigator screenOptions={{headerShown: false}}>
      {screen(SCREENS.filter, undefined, {filters: []})}
      {screen(SCREENS.savedFilters)}
    </Stack.Navigator>
  );
}
