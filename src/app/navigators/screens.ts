import {isDevelopmentBuild} from '@/core/configRegistry';
import type {ScreenTable} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {RootMainSearchPage} from '@/search/RootMainSearchPage';
import {PrivacyPermissionRequestScreen} from '../firstRun/PrivacyPermissionRequestScreen';
import {later} from './later';
import {laterRoutes} from './laterRoutes';
import {SearchStackNavigator} from './SearchStackNavigator';
import {TabbarNavigator} from './TabbarNavigator';

/** What the roof's navigators can show: a route that has no screen here is left out of them. */
export const screens: ScreenTable = {
  // What a start shows, with the component behind each route.
  [NAVIGATORS.tab]: TabbarNavigator,
  [NAVIGATORS.mainSearch]: SearchStackNavigator,
  [NAVIGATORS.rootSearch]: RootMainSearchPage,
  [SCREENS.privacyPermissionRequest]: PrivacyPermissionRequestScreen,
  // All others.
  ...later(laterRoutes),
  ...(isDevelopmentBuild() && later(['developmentNavigator'])),
};
