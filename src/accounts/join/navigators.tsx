import {Stack, useStackScreens} from '@/core/navigation/screenTable';
import {SCREENS} from '@/core/screens';
import {defaultOptions} from '@/ui/headers';
import {useForgetNewcomer} from './newcomer';

/** From an e-mail address to an account. */
export function CreateAccountStackNavigator() {
  const screen = useStackScreens();
  useForgetNewcomer();
  return (
    <Stack.Navigator screenOptions={withoutHeader}>
      {screen(SCREENS.accountCreate, defaultOptions('create-account.header.title'))}
      {screen(SCREENS.accountCreateDetails, defaultOptions('create-account-details.header.title'))}
      {screen(SCREENS.accountCreateSuccess)}
      {screen(SCREENS.accountCreateFailed)}
    </Stack.Navigator>
  );
}

/** From Google or Apple to an account: only a name is missing. */
export function CreateAccountLightStackNavigator() {
  const screen = useStackScreens();
  useForgetNewcomer();
  return (
    <Stack.Navigator screenOptions={withoutHeader}>
      {screen(
        SCREENS.accountCreateUsername,
        defaultOptions('create-account-username.header.title'),
      )}
      {screen(SCREENS.accountUsernameCreateFailed)}
    </Stack.Navigator>
  );
}

const withoutHeader = {headerShown: false};
