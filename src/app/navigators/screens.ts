import {isDevelopmentBuild} from '@/core/configRegistry';
import type {ScreenTable} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {RootMainSearchPage} from '@/search/RootMainSearchPage';
import {PrivacyPermissionRequestScreen} from '../firstRun/PrivacyPermissionRequestScreen';
import {createDeferredScreens} from './createDeferredScreens';
import {deferredRoutes} from './deferredRoutes';
import {SearchStackNavigator} from './SearchStackNavigator';
import {TabbarNavigator} from './TabbarNavigator';

/** The component of each route. The navigators in this folder leave out routes without one. */
export const screens: ScreenTable = {
  // Needed for the first screen.
  [NAVIGATORS.tab]: TabbarNavigator,
  [NAVIGATORS.mainSearch]: SearchStackNavigator,
  [NAVIGATORS.rootSearch]: RootMainSearchPage,
  [SCREENS.privacyPermissionRequest]: PrivacyPermissionRequestScreen,
  // Loaded later.
  ...createDeferredScreens(deferredRoutes),
  ...(isDevelopmentBuild() && createDeferredScreens(['developmentNavigator'])),
};
