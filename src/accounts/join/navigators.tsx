import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {defaultOptions, stackWithoutHeader} from '@/ui/headers';
import {CreateAccountDetailsScreen} from './CreateAccountDetailsScreen';
import {CreateAccountScreen} from './CreateAccountScreen';
import {CreateAccountSuccessScreen} from './CreateAccountSuccessScreen';
import {CreateAccountUsernameScreen} from './CreateAccountUsernameScreen';
import {CreateAccountFailedScreen, CreateAccountUsernameFailedScreen} from './failedScreens';
import {useClearNewcomerOnLeave} from './newcomer';

/** The screens to create an account with an e-mail address. */
export function CreateAccountStackNavigator() {
  useClearNewcomerOnLeave();
  return (
    <Stack.Navigator screenOptions={stackWithoutHeader}>
      <Stack.Screen
        name={SCREENS.accountCreate}
        component={CreateAccountScreen}
        options={defaultOptions('create-account.header.title')}
      />
      <Stack.Screen
        name={SCREENS.accountCreateDetails}
        component={CreateAccountDetailsScreen}
        options={defaultOptions('create-account-details.header.title')}
      />
      <Stack.Screen name={SCREENS.accountCreateSuccess} component={CreateAccountSuccessScreen} />
      <Stack.Screen name={SCREENS.accountCreateFailed} component={CreateAccountFailedScreen} />
    </Stack.Navigator>
  );
}

/** The screens to create an account with Google or Apple. Open them with `useChooseUsername`. */
export function CreateAccountLightStackNavigator() {
  useClearNewcomerOnLeave();
  return (
    <Stack.Navigator screenOptions={stackWithoutHeader}>
      <Stack.Screen
        name={SCREENS.accountCreateUsername}
        component={CreateAccountUsernameScreen}
        options={defaultOptions('create-account-username.header.title')}
      />
      <Stack.Screen
        name={SCREENS.accountUsernameCreateFailed}
        component={CreateAccountUsernameFailedScreen}
      />
    </Stack.Navigator>
  );
}
