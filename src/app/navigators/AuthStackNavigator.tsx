import {Stack, useStackScreens} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {defaultOptions} from '@/ui/headers';
import {plainStack} from './options';

/** Signing in with an e-mail address, and the ways to an account or a new password. */
export function AuthStackNavigator() {
  const screen = useStackScreens();
  return (
    <Stack.Navigator screenOptions={plainStack}>
      {screen(SCREENS.login, defaultOptions('auth.login.screenTitle'))}
      {screen(
        SCREENS.resetPasswordEnterEmail,
        defaultOptions('auth.resetPassword.enterEmail.screenTitle'),
      )}
      {screen(SCREENS.webViewAnonymous, defaultOptions('privacy-statement.header.title'))}
      {screen(SCREENS.newPassword, defaultOptions('auth.resetPassword.enterEmail.screenTitle'))}
      {screen(SCREENS.e2eLogin)}
      {screen(SCREENS.e2eLogout)}
      {screen(NAVIGATORS.createAccountLight)}
      {screen(NAVIGATORS.createAccount)}
    </Stack.Navigator>
  );
}
