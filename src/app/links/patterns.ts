import type {LinkingOptions} from '@react-navigation/native';
import {removeQueryExceptStay} from '@/bookings/bookingPage';
import {LOCALES} from '@/core/configs/configsSlice';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';

/** On the website, each page has a URL for each language. */
const inAllLanguages = (path: string) => LOCALES.map((locale) => `${locale}/${path}`);

/** The URLs of the app's pages, for links and for the address bar of browsers. */
export const patterns: LinkingOptions<Routes>['config'] = {
  initialRouteName: NAVIGATORS.tab,
  screens: {
    [NAVIGATORS.tab]: {
      screens: {
        [NAVIGATORS.mainSearch]: {
          initialRouteName: NAVIGATORS.rootSearch,
          screens: {
            [NAVIGATORS.rootSearch]: {
              path: '',
              alias: ['find', ...inAllLanguages('search'), ...inAllLanguages('find')],
            },
            [NAVIGATORS.filters]: {
              path: 'filters',
              screens: {[SCREENS.filter]: '', [SCREENS.savedFilters]: 'saved'},
            },
          },
        },
        [NAVIGATORS.journeys]: {
          // No `initialRouteName`: the loading screens open the pages beneath them.
          screens: {
            [SCREENS.journeysOverview]: {path: 'journeys', alias: inAllLanguages('journeys')},
            [SCREENS.createJourneyLoading]: {
              path: 'journeys/create',
              alias: inAllLanguages('journeys/create'),
            },
            [SCREENS.journeyDetailsLoading]: {
              path: 'users/:username/journeys/:slug',
              alias: inAllLanguages('users/:username/journeys/:slug'),
            },
          },
        },
        [NAVIGATORS.tripPlanner]: {
          initialRouteName: SCREENS.tripPlannerRoot,
          screens: {
            [SCREENS.tripPlannerRoot]: 'planner',
            [NAVIGATORS.filters]: {
              path: 'planner/filters',
              screens: {[SCREENS.filter]: '', [SCREENS.savedFilters]: 'saved'},
            },
          },
        },
        [NAVIGATORS.favourites]: {
          initialRouteName: SCREENS.favourites,
          screens: {
            [SCREENS.favourites]: {path: 'favorieten', alias: inAllLanguages('favourites')},
            [SCREENS.favoritesListDetails]: {
              path: 'favorieten/:favList',
              parse: {favList: (id) => ({id})},
              stringify: {favList: ({id}: {id: string}) => id},
            },
            [SCREENS.sharedFavoriteList]: {
              path: 'users/:username/lists/:slug',
              alias: inAllLanguages('users/:username/lists/:slug'),
            },
          },
        },
        [SCREENS.rootMenu]: 'menu',
      },
    },
    [NAVIGATORS.routes]: {
      initialRouteName: SCREENS.routes,
      screens: {
        [SCREENS.routes]: {
          path: 'routes',
          alias: [...inAllLanguages('routes'), ...inAllLanguages('content/camperroutes')],
        },
        [SCREENS.routeDetailsLoading]: {
          path: 'routes/:routeId',
          alias: inAllLanguages('routes/:routeId'),
        },
      },
    },
    [NAVIGATORS.auth]: {
      screens: {
        [SCREENS.login]: 'login',
        [NAVIGATORS.createAccount]: {
          screens: {
            [SCREENS.accountCreate]: 'join',
            [SCREENS.accountCreateDetails]: 'join/details',
          },
        },
        [SCREENS.resetPasswordEnterEmail]: 'reset-password',
        [SCREENS.newPassword]: 'auth/action',
        [SCREENS.e2eLogin]: 'e2e-login',
        [SCREENS.e2eLogout]: 'e2e-logout',
      },
    },
    [NAVIGATORS.app]: {
      screens: {
        [NAVIGATORS.addReview]: {screens: {[SCREENS.addReview]: 'add-review/:poiId'}},
        [NAVIGATORS.addPhotos]: {screens: {[SCREENS.addPhotos]: 'add-photos/:poiId'}},
        [SCREENS.webView]: {path: 'webView/:url', stringify: {url: removeQueryExceptStay}},
        [SCREENS.poiBookingResult]: {
          path: 'poiBooking/:status',
          alias: inAllLanguages('poiBooking/:status'),
        },
      },
    },
    [NAVIGATORS.menu]: {
      screens: {
        [SCREENS.language]: 'menu/language',
        [SCREENS.bookings]: 'menu/bookings',
        [SCREENS.addLocation]: 'add_newlocation',
        [SCREENS.help]: 'menu/help',
        [SCREENS.offline]: 'offline',
        [SCREENS.deleteUser]: 'menu/delete-account',
      },
    },
    [SCREENS.profile]: {path: 'profiel', alias: inAllLanguages('profile')},
    [SCREENS.account]: {path: 'account/:action?', alias: inAllLanguages('account/:action?')},
    [SCREENS.poiBooking]: 'pitches/:sitecode',
    [SCREENS.poiPhotos]: 'photos/:poiId',
    [SCREENS.reviewsModal]: 'reviews/:poiId',
    [SCREENS.showOnMap]: 'show-on-map/:poiId',
    [SCREENS.favoriteListPicker]: 'save-to-list/:sitecode',
    [SCREENS.editLocation]: 'edit-location/:poiId',
    [SCREENS.publicProfile]: {path: 'users/:username', alias: inAllLanguages('users/:username')},
    developmentNavigator: {
      screens: {
        developmentScreen: 'development',
        developmentGalleryScreen: 'development/gallery/:page?',
      },
    },
  },
};

/** Pages that get the query of their link as parameters. */
export const routesWithQuery: readonly unknown[] = [
  NAVIGATORS.rootSearch,
  SCREENS.journeysOverview,
  SCREENS.account,
  SCREENS.newPassword,
  SCREENS.e2eLogin,
];

/**
 * Pages that have the URL in their parameter `pageUrl`, or else the URL of the site in `sitecode`.
 * The results of reviews and photos are among them, because a reload can't show them again.
 */
export const routesWithPageUrl: readonly unknown[] = [
  NAVIGATORS.rootSearch,
  SCREENS.poiDetails,
  SCREENS.onboarding,
  SCREENS.unavailableOffline,
  SCREENS.addReviewSuccess,
  SCREENS.addReviewFailed,
  SCREENS.addPhotosSuccess,
  SCREENS.addPhotosFailed,
];
