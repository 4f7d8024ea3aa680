import {Stack} from '@/core/navigation/Stack';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {defaultOptions, stackWithoutHeader} from '@/ui/headers';
import {E2ELoginScreen, E2ELogoutScreen} from './e2eScreens';
import {ForgotPasswordEmailScreen} from './ForgotPasswordEmailScreen';
import {CreateAccountLightStackNavigator, CreateAccountStackNavigator} from './join/navigators';
import {WebViewAnonymousScreen} from './join/WebViewAnonymousScreen';
import {LoginScreen} from './LoginScreen';
import {NewPasswordScreen} from './NewPasswordScreen';

/** The screens to sign in by e-mail, create an account or choose a new password. */
export const AuthStackNavigator = () => (
  <Stack.Navigator screenOptions={stackWithoutHeader}>
    <Stack.Screen
      name={SCREENS.login}
      component={LoginScreen}
      options={defaultOptions('auth.login.screenTitle')}
    />
    <Stack.Screen
      name={SCREENS.resetPasswordEnterEmail}
      component={ForgotPasswordEmailScreen}
      options={defaultOptions('auth.resetPassword.enterEmail.screenTitle')}
    />
    <Stack.Screen
      name={SCREENS.webViewAnonymous}
      component={WebViewAnonymousScreen}
      options={defaultOptions('privacy-statement.header.title')}
    />
    <Stack.Screen
      name={SCREENS.newPassword}
      component={NewPasswordScreen}
      options={defaultOptions('auth.resetPassword.enterEmail.screenTitle')}
    />
    <Stack.Screen name={SCREENS.e2eLogin} component={E2ELoginScreen} />
    <Stack.Screen name={SCREENS.e2eLogout} component={E2ELogoutScreen} />
    <Stack.Screen
      name={NAVIGATORS.createAccountLight}
      component={CreateAccountLightStackNavigator}
    />
    <Stack.Screen name={NAVIGATORS.createAccount} component={CreateAccountStackNavigator} />
  </Stack.Navigator>
);
