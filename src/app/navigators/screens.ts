import type {ScreenTable} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {AccountScreen} from '@/accounts/AccountScreen';
import {AddLocationScreen} from '@/accounts/AddLocationScreen';
import {DeleteUserScreen} from '@/accounts/DeleteUserScreen';
import {ForgotPasswordEmailScreen} from '@/accounts/ForgotPasswordEmailScreen';
import {HelpScreen} from '@/accounts/HelpScreen';
import {LanguagePage} from '@/accounts/LanguagePage';
import {joinScreens} from '@/accounts/joinScreens';
import {LoginScreen} from '@/accounts/LoginScreen';
import {NewPasswordScreen} from '@/accounts/NewPasswordScreen';
import {OnboardingScreen} from '@/accounts/OnboardingScreen';
import {E2ELoginScreen, E2ELogoutScreen} from '@/accounts/testLinkScreens';
import {ProfileScreen} from '@/accounts/ProfileScreen';
import {PublicProfileScreen} from '@/accounts/PublicProfileScreen';
import {SearchScreen} from '@/search/SearchScreen';
import {RootMainSearchPage} from '@/search/RootMainSearchPage';
import {filterScreens} from '@/search/filterScreens';
import {ShowOnMapScreen} from '@/map/ShowOnMapScreen';
import {WebViewScreen} from '@/ui/webView/WebViewScreen';
import {ImageCarouselScreen} from '@/ui/media/ImageCarouselScreen';
import {developmentScreens} from '../development/developmentScreens';
import {PrivacyPermissionRequestScreen} from '../firstRun/PrivacyPermissionRequestScreen';
import {PushPermissionRequestScreen} from '../firstRun/PushPermissionRequestScreen';
import {UnavailableOfflineScreen} from '../UnavailableOfflineScreen';
import {AccountTab} from './AccountTab';
import {AppStackNavigator} from './AppStackNavigator';
import {AuthStackNavigator} from './AuthStackNavigator';
import {MenuStackNavigator} from './MenuStackNavigator';
import {SearchStackNavigator} from './SearchStackNavigator';
import {TabbarNavigator} from './TabbarNavigator';

/** Which component stands behind each route name. With its line here, a screen is in every navigator that lists it. */
export const screens: ScreenTable = {
  [NAVIGATORS.tab]: TabbarNavigator,
  [NAVIGATORS.app]: AppStackNavigator,
  [NAVIGATORS.auth]: AuthStackNavigator,
  [NAVIGATORS.mainSearch]: SearchStackNavigator,
  [NAVIGATORS.rootSearch]: RootMainSearchPage,
  [NAVIGATORS.menu]: MenuStackNavigator,
  [SCREENS.rootMenu]: AccountTab,
  [SCREENS.language]: LanguagePage,
  [SCREENS.addLocation]: AddLocationScreen,
  [SCREENS.help]: HelpScreen,
  [SCREENS.deleteUser]: DeleteUserScreen,
  [SCREENS.profile]: ProfileScreen,
  [SCREENS.account]: AccountScreen,
  [SCREENS.publicProfile]: PublicProfileScreen,
  [SCREENS.privacyPermissionRequest]: PrivacyPermissionRequestScreen,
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
  ...developmentScreens,
};
