import {AddLocationScreen} from '@/accounts/AddLocationScreen';
import {DeleteUserScreen} from '@/accounts/DeleteUserScreen';
import {HelpScreen} from '@/accounts/HelpScreen';
import {LanguagePage} from '@/accounts/LanguagePage';
import {BookingsScreen} from '@/bookings/BookingsScreen';
import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {OfflineSettingsScreen} from '@/offline/OfflineSettingsScreen';
import {defaultOptions} from '@/ui/headers';

/** The pages that the account tab's menu opens. */
export const MenuStackNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen
      name={SCREENS.language}
      component={LanguagePage}
      options={defaultOptions('language.header.title')}
    />
    <Stack.Screen
      name={SCREENS.offline}
      component={OfflineSettingsScreen}
      options={defaultOptions('offline.header.title')}
    />
    <Stack.Screen
      name={SCREENS.bookings}
      component={BookingsScreen}
      options={defaultOptions('app.main-menu.reservations')}
    />
    <Stack.Screen
      name={SCREENS.addLocation}
      component={AddLocationScreen}
      options={defaultOptions('add.flow.list.new.location')}
    />
    <Stack.Screen
      name={SCREENS.help}
      component={HelpScreen}
      options={defaultOptions('app.main-menu.help')}
    />
    <Stack.Screen
      name={SCREENS.deleteUser}
      component={DeleteUserScreen}
      options={defaultOptions('delete-account.header')}
    />
  </Stack.Navigator>
);
