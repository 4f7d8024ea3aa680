import {Stack, useStackScreens} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import type {MessageId} from '@/i18n/messageIds';
import {defaultOptions} from '@/ui/headers';
import {plainStack} from './options';

/** Signing in with an e-mail address, and the ways to an account or a new password. */
export function AuthStackNavigator() {
  const screen = useStackScreens();
  return (
    <Stack.Navigator screenOptions={plainStack}>
      {screen(SCREENS.login, titled('auth.login.screenTitle'))}
      {screen(SCREENS.resetPasswordEnterEmail, titled('auth.resetPassword.enterEmail.screenTitle'))}
      {screen(SCREENS.webViewAnonymous, titled('privacy-statement.header.title'))}
      {screen(SCREENS.newPassword, titled('auth.resetPassword.enterEmail.screenTitle'))}
      {screen(SCREENS.e2eLogin)}
      {screen(SCREENS.e2eLogout)}
      {screen(NAVIGATORS.createAccountLight)}
      {screen(NAVIGATORS.createAccount)}
    </Stack.Navigator>
  );
}

const titled = (titleId: MessageId) => ({...defaultOptions(titleId), headerShown: true});
