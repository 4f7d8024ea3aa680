import {useStackScreens} from '@/core/navigation/screenTable';
import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {defaultOptions} from '@/ui/headers';

/** The pages that the account tab's menu opens. */
export function MenuStackNavigator() {
  const screen = useStackScreens();
  return (
    <Stack.Navigator>
      {screen(SCREENS.language, defaultOptions('language.header.title'))}
      {screen(SCREENS.offline, defaultOptions('offline.header.title'))}
      {screen(SCREENS.bookings, defaultOptions('app.main-menu.reservations'))}
      {screen(SCREENS.addLocation, defaultOptions('add.flow.list.new.location'))}
      {screen(SCREENS.help, defaultOptions('app.main-menu.help'))}
      {screen(SCREENS.deleteUser, defaultOptions('delete-account.header'))}
    </Stack.Navigator>
  );
}
