import type {ComponentType} from 'react';
import {AccountScreen} from '@/accounts/AccountScreen';
import {AuthStackNavigator} from '@/accounts/AuthStackNavigator';
import {OnboardingScreen} from '@/accounts/OnboardingScreen';
import {ProfileScreen} from '@/accounts/ProfileScreen';
import {PublicProfileScreen} from '@/accounts/PublicProfileScreen';
import {PoiBookingScreen} from '@/bookings/PoiBookingScreen';
import {ViewPhotoScreen} from '@/bookings/ViewPhotoScreen';
import type {LazyComponents} from '@/core/lazyComponents';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {AddPhotosStackNavigator} from '@/detail/AddPhotosStackNavigator';
import {AddReviewStackNavigator} from '@/detail/AddReviewStackNavigator';
import {EditLocationScreen} from '@/detail/EditLocationScreen';
import {PhotosModalScreen} from '@/detail/PhotosModalScreen';
import {ReviewsModalScreen} from '@/detail/ReviewsModalScreen';
import {RootDetailPage} from '@/detail/RootDetailPage';
import {AddOrEditFavouriteListScreen} from '@/favourites/AddOrEditFavouriteListScreen';
import {FavouriteListPickerScreen} from '@/favourites/FavouriteListPickerScreen';
import {FavouritesStackNavigator} from '@/favourites/FavouritesStackNavigator';
import {ChooseOnMapScreen} from '@/journeys/ChooseOnMapScreen';
import {JourneysStackNavigator} from '@/journeys/JourneysStackNavigator';
import {TypedActivityRow} from '@/journeys/TypedActivityRow';
import {ShowOnMapScreen} from '@/map/ShowOnMapScreen';
import {TripPlannerStackNavigator} from '@/planner/TripPlannerStackNavigator';
import {RouteStackNavigator} from '@/routes/RouteStackNavigator';
import {FilterStackNavigator} from '@/search/FilterStackNavigator';
import {SearchScreen} from '@/search/SearchScreen';
import {TravelDataFilterCard} from '@/search/TravelDataFilterCard';
import {WebViewScreen} from '@/ui/webView/WebViewScreen';
import {DestinationLoadingScreen} from '../links/DestinationLoadingScreen';
import {PoiDetailsLoadingScreen} from '../links/PoiDetailsLoadingScreen';
import {UnavailableOfflineScreen} from '../UnavailableOfflineScreen';
import {AccountTab} from './AccountTab';
import {AppStackNavigator} from './AppStackNavigator';
import {BackgroundWork} from './BackgroundWork';
import {MenuStackNavigator} from './MenuStackNavigator';

/**
 * The pages for developers contain the password of the test accounts. The condition is compiled
 * into a constant, so builds of other flavours leave the whole file out.
 */
const developmentPages =
  process.env.EXPO_PUBLIC_ENVIRONMENT === 'Development'
    ? (require('../development/DevelopmentNavigator') as typeof import('../development/DevelopmentNavigator'))
    : undefined;

/**
 * Screens that aren't needed at the start. Browsers load them afterwards as one file. With a file
 * for each, their shared code would move to the file that is loaded first.
 */
export const deferredScreens = {
  [NAVIGATORS.app]: AppStackNavigator,
  [NAVIGATORS.auth]: AuthStackNavigator,
  [NAVIGATORS.menu]: MenuStackNavigator,
  [NAVIGATORS.filters]: FilterStackNavigator,
  [NAVIGATORS.addReview]: AddReviewStackNavigator,
  [NAVIGATORS.addPhotos]: AddPhotosStackNavigator,
  [NAVIGATORS.favourites]: FavouritesStackNavigator,
  [NAVIGATORS.journeys]: JourneysStackNavigator,
  [NAVIGATORS.routes]: RouteStackNavigator,
  [NAVIGATORS.tripPlanner]: TripPlannerStackNavigator,
  [SCREENS.rootMenu]: AccountTab,
  [SCREENS.profile]: ProfileScreen,
  [SCREENS.account]: AccountScreen,
  [SCREENS.publicProfile]: PublicProfileScreen,
  [SCREENS.unavailableOffline]: UnavailableOfflineScreen,
  [SCREENS.poiBooking]: PoiBookingScreen,
  [SCREENS.viewPhoto]: ViewPhotoScreen,
  [SCREENS.onboarding]: OnboardingScreen,
  [SCREENS.webView]: WebViewScreen,
  [SCREENS.webViewModal]: WebViewScreen,
  [SCREENS.searchScreen]: SearchScreen,
  [SCREENS.showOnMap]: ShowOnMapScreen,
  [SCREENS.chooseOnMap]: ChooseOnMapScreen,
  [SCREENS.poiDetails]: RootDetailPage,
  [SCREENS.poiDetailsLoadingScreen]: PoiDetailsLoadingScreen,
  [SCREENS.destinationLoadingScreen]: DestinationLoadingScreen,
  [SCREENS.poiPhotos]: PhotosModalScreen,
  [SCREENS.reviewsModal]: ReviewsModalScreen,
  [SCREENS.editLocation]: EditLocationScreen,
  [SCREENS.favoriteListPicker]: FavouriteListPickerScreen,
  [SCREENS.addOrEditFavoriteList]: AddOrEditFavouriteListScreen,
  travelDataFilterCard: TravelDataFilterCard,
  typedActivityRow: TypedActivityRow,
  backgroundWork: BackgroundWork,
  developmentNavigator: developmentPages?.DevelopmentNavigator,
} satisfies Partial<Record<keyof Routes | 'backgroundWork', ComponentType>> & LazyComponents;
