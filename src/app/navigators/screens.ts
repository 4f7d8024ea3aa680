import type {ScreenTable} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {developmentScreens} from '../development/developmentScreens';
import {UnavailableOfflineScreen} from '../UnavailableOfflineScreen';
import {AppStackNavigator} from './AppStackNavigator';
import {TabbarNavigator} from './TabbarNavigator';

/** Which component stands behind each route name. With its line here, a screen is in every navigator that lists it. */
export const screens: ScreenTable = {
  [NAVIGATORS.tab]: TabbarNavigator,
  [NAVIGATORS.app]: AppStackNavigator,
  [SCREENS.unavailableOffline]: UnavailableOfflineScreen,
  ...developmentScreens,
};
