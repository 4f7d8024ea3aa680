import {NAVIGATORS, SCREENS} from '@/core/screens';

/** What the roof's navigators list beyond the first picture. Each has its component in `laterScreens.ts`. */
export const laterRoutes = [
  NAVIGATORS.app,
  NAVIGATORS.auth,
  NAVIGATORS.menu,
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
  SCREENS.webView,
  SCREENS.webViewModal,
  SCREENS.imageCarousel,
  SCREENS.searchScreen,
  SCREENS.showOnMap,
  SCREENS.poiDetails,
  SCREENS.poiPhotos,
  SCREENS.reviewsModal,
  SCREENS.editLocation,
] as const;
