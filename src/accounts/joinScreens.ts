import type {ScreenTable} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {CreateAccountDetailsScreen} from './join/CreateAccountDetailsScreen';
import {CreateAccountScreen} from './join/CreateAccountScreen';
import {CreateAccountSuccessScreen} from './join/CreateAccountSuccessScreen';
import {CreateAccountUsernameScreen} from './join/CreateAccountUsernameScreen';
import {CreateAccountFailedScreen, CreateAccountUsernameFailedScreen} from './join/failedScreens';
import {CreateAccountLightStackNavigator, CreateAccountStackNavigator} from './join/navigators';
import {WebViewAnonymousScreen} from './join/WebViewAnonymousScreen';

/** Open them through `NAVIGATORS.createAccount`; who comes from Google or Apple, with `useChooseUsername`. */
export const joinScreens: ScreenTable = {
  [NAVIGATORS.createAccount]: CreateAccountStackNavigator,
  [SCREENS.accountCreate]: CreateAccountScreen,
  [SCREENS.accountCreateDetails]: CreateAccountDetailsScreen,
  [SCREENS.accountCreateSuccess]: CreateAccountSuccessScreen,
  [SCREENS.accountCreateFailed]: CreateAccountFailedScreen,
  [NAVIGATORS.createAccountLight]: CreateAccountLightStackNavigator,
  [SCREENS.accountCreateUsername]: CreateAccountUsernameScreen,
  [SCREENS.accountUsernameCreateFailed]: CreateAccountUsernameFailedScreen,
  [SCREENS.webViewAnonymous]: WebViewAnonymousScreen,
};
