import type {ScreenTable} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {AccountScreen} from '@/accounts/AccountScreen';
import {AddLocationScreen} from '@/accounts/AddLocationScreen';
import {DeleteUserScreen} from '@/accounts/DeleteUserScreen';
import {ForgotPasswordEmailScreen} from '@/accounts/ForgotPasswordEmailScreen';
import {HelpScreen} from '@/accounts/HelpScreen';
import {joinScreens} from '@/accounts/joinScreens';
import {LanguagePage} from '@/accounts/LanguagePage';
import {LoginScreen} from '@/accounts/LoginScreen';
import {NewPasswordScreen} from '@/accounts/NewPasswordScreen';
import {OnboardingScreen} from '@/accounts/OnboardingScreen';
import {ProfileScreen} from '@/accounts/ProfileScreen';
import {PublicProfileScreen} from '@/accounts/PublicProfileScreen';
import {E2ELoginScreen, E2ELogoutScreen} from '@/accounts/e2eScreens';
import {EditLocationScreen} from '@/detail/EditLocationScreen';
import {RootDetailPage} from '@/detail/RootDetailPage';
import {ShowOnMapScreen} from '@/map/ShowOnMapScreen';
import {filterScreens} from '@/search/filterScreens';
import {SearchScreen} from '@/search/SearchScreen';
import {ImageCarouselScreen} from '@/ui/media/ImageCarouselScreen';
import {WebViewScreen} from '@/ui/webView/WebViewScreen';
import {DevelopmentNavigator} from '../development/DevelopmentNavigator';
import {PushPermissionRequestScreen} from '../firstRun/PushPermissionRequestScreen';
import {UnavailableOfflineScreen} from '../UnavailableOfflineScreen';
import {AccountTab} from './AccountTab';
import {AppStackNavigator} from './AppStackNavigator';
import {AuthStackNavigator} from './AuthStackNavigator';
import {MenuStackNavigator} from './MenuStackNavigator';

/**
 * The screens that the first picture doesn't need. Browsers fetch them as one file after it: with a
 * file each, what two of them share would have to come before it again.
 */
export const laterScreens: ScreenTable = {
  [NAVIGATORS.app]: AppStackNavigator,
  [NAVIGATORS.auth]: AuthStackNavigator,
  [NAVIGATORS.menu]: MenuStackNavigator,
  [SCREENS.rootMenu]: AccountTab,
  [SCREENS.language]: LanguagePage,
  [SCREENS.addLocation]: AddLocationScreen,
  [SCREENS.help]: HelpScreen,
  [SCREENS.deleteUser]: DeleteUserScreen,
  [SCREENS.profile]: ProfileScreen,
  [SCREENS.account]: AccountScreen,
  [SCREENS.publicProfile]: PublicProfileScreen,
  [SCREENS.pushPermissionRequest]: PushPermissionRequestScreen,
  [SCREENS.unavailableOffline]: UnavailableOfflineScreen,
  [SCREENS.onboarding]: OnboardingScreen,
  [SCREENS.login]: LoginScreen,
  [SCREENS.resetPasswordEnterEmail]: ForgotPasswordEmailScreen,
  [SCREENS.newPassword]: NewPasswordScreen,
  [SCREENS.e2eLogin]: E2ELoginScreen,
  [SCREENS.e2eLogout]: E2ELogoutScreen,
  ...joinScreens,
  [SCREENS.webView]: WebViewScreen,
  [SCREENS.webViewModal]: WebViewScreen,
  [SCREENS.imageCarousel]: ImageCarouselScreen,
  [SCREENS.searchScreen]: SearchScreen,
  ...filterScreens,
  [SCREENS.showOnMap]: ShowOnMapScreen,
  [SCREENS.poiDetails]: RootDetailPage,
  [SCREENS.editLocation]: EditLocationScreen,
  developmentNavigator: DevelopmentNavigator,
};
