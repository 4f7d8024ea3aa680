import type {ScreenTable} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {WebViewScreen} from '@/ui/webView/WebViewScreen';
import {ImageCarouselScreen} from '@/ui/media/ImageCarouselScreen';
import {developmentScreens} from '../development/developmentScreens';
import {PrivacyPermissionRequestScreen} from '../firstRun/PrivacyPermissionRequestScreen';
import {PushPermissionRequestScreen} from '../firstRun/PushPermissionRequestScreen';
import {UnavailableOfflineScreen} from '../UnavailableOfflineScreen';
import {AppStackNavigator} from './AppStackNavigator';
import {TabbarNavigator} from './TabbarNavigator';

/** Which component stands behind each route name. With its line here, a screen is in every navigator that lists it. */
export const screens: ScreenTable = {
  [NAVIGATORS.tab]: TabbarNavigator,
  [NAVIGATORS.app]: AppStackNavigator,
  [SCREENS.privacyPermissionRequest]: PrivacyPermissionRequestScreen,
  [SCREENS.pushPermissionRequest]: PushPermissionRequestScreen,
  [SCREENS.unavailableOffline]: UnavailableOfflineScreen,
  [SCREENS.webView]: WebViewScreen,
  [SCREENS.webViewModal]: WebViewScreen,
  [SCREENS.imageCarousel]: ImageCarouselScreen,
  ...developmentScreens,
};
