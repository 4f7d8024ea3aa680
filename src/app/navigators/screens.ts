import {isDevelopmentBuild} from '@/core/configRegistry';
import type {ScreenTable} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {RootMainSearchPage} from '@/search/RootMainSearchPage';
import {PrivacyPermissionRequestScreen} from '../firstRun/PrivacyPermissionRequestScreen';
import {later} from './later';
import {SearchStackNavigator} from './SearchStackNavigator';
import {TabbarNavigator} from './TabbarNavigator';

/** Every route that has a screen. With its line here, a screen is in every navigator that lists it. */
export const screens: ScreenTable = {
  // What a start shows, with the component behind each route.
  [NAVIGATORS.tab]: TabbarNavigator,
  [NAVIGATORS.mainSearch]: SearchStackNavigator,
  [NAVIGATORS.rootSearch]: RootMainSearchPage,
  [SCREENS.privacyPermissionRequest]: PrivacyPermissionRequestScreen,
  // All others. Their components stand in `laterScreens.ts`.
  ...later([
    NAVIGATORS.app,
    NAVIGATORS.auth,
    NAVIGATORS.menu,
    NAVIGATORS.createAccount,
    NAVIGATORS.createAccountLight,
    NAVIGATORS.filters,
    SCREENS.rootMenu,
    SCREENS.language,
    SCREENS.addLocation,
    SCREENS.help,
    SCREENS.deleteUser,
    SCREENS.profile,
    SCREENS.account,
    SCREENS.publicProfile,
    SCREENS.pushPermissionRequest,
    SCREENS.unavailableOffline,
    SCREENS.onboarding,
    SCREENS.login,
    SCREENS.resetPasswordEnterEmail,
    SCREENS.newPassword,
    SCREENS.e2eLogin,
    SCREENS.e2eLogout,
    SCREENS.accountCreate,
    SCREENS.accountCreateDetails,
    SCREENS.accountCreateSuccess,
    SCREENS.accountCreateFailed,
    SCREENS.accountCreateUsername,
    SCREENS.accountUsernameCreateFailed,
    SCREENS.webView,
    SCREENS.webViewModal,
    SCREENS.webViewAnonymous,
    SCREENS.imageCarousel,
    SCREENS.searchScreen,
    SCREENS.filter,
    SCREENS.savedFilters,
    SCREENS.showOnMap,
    SCREENS.poiDetails,
    SCREENS.editLocation,
  ]),
  ...(isDevelopmentBuild() && later(['developmentNavigator'])),
};
