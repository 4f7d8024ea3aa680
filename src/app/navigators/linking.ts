import {findFocusedRoute, getPathFromState, type LinkingOptions} from '@react-navigation/native';
import {consumePendingPayment} from '@/bookings/pendingPayment';
import {removeQueryExceptStay} from '@/bookings/bookingPage';
import {LOCALES} from '@/core/configs/configsSlice';
import type {Routes} from '@/core/navigation/routes';
import {APP_URL_SCHEME} from '@/core/platformFlags';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {links} from '@/platform/links';
import {getStateFromPath} from '../links/getStateFromPath';
import {
  getJourneyAddress,
  getAddressFromParams,
  getRouteAddress,
  toAddress,
} from '../links/browserAddress';
import {isPayment} from '../links/replacePaymentPage';

/** `app.json` lists the same hosts, so that phones open their links in the app. */
const websites = [
  'https://tarvio.example',
  'https://www.tarvio.example',
  'https://acceptance.tarvio.example',
];

/** On the website, each page has a URL for each language. */
const inAllLanguages = (path: string) => LOCALES.map((locale) => `${locale}/${path}`);

/** The URLs of the app's pages, for links and for the address bar of browsers. */
export const linking: LinkingOptions<Routes> = {
  prefixes: [APP_URL_SCHEME, ...websites],
  config: {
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
  },
  // Only called on phones: browsers have the URL in their address bar.
  getInitialURL: async () => {
    const url = await links.initialUrl();
    return url?.includes('/poiBooking/') && !(await consumePendingPayment()) ? undefined : url;
  },
  // `useDeepLinks` opens the links that reach the running app.
  subscribe: () => () => {},
  getStateFromPath: (path, config) => {
    // A shortcut, because a normal start needn't search all patterns.
    if (path === '/') return {routes: [{name: NAVIGATORS.tab}]};
    const state = getStateFromPath(toFirstStep(path), config);
    const route = state && (findFocusedRoute(state) as {path?: string} | undefined);
    // Keeps the link in the address bar, but not the codes and passwords of sign-in links.
    const isSignIn = state?.routes.at(-1)?.name === NAVIGATORS.auth;
    if (route) route.path = isSignIn ? undefined : toAddress(path);
    return state;
  },
  getPathFromState: (state, config) => {
    const top = findFocusedRoute(state);
    const isOverlay = firstRunScreens.includes(top?.name) || isPayment(top);
    const page = isOverlay ? withoutTop(state) : state;
    const route = findFocusedRoute(page);
    const link = isOverlay ? route?.path : undefined;
    // Removes the query, because React Navigation adds all other parameters to it, even passwords.
    return (
      link ??
      getAddressFromParams(route) ??
      getRouteAddress(page) ??
      getJourneyAddress(page) ??
      getPathFromState(page, config).split('?')[0]
    );
  },
};

/**
 * The second step of joining and the page for a new password need data that isn't stored. A reload
 * opens the first step instead, where travellers get it.
 */
const toFirstStep = (path: string) =>
  path
    .replace(/^\/?join\/details/, 'join')
    .replace(/^\/?auth\/action(?!.*[?&]oobCode=[^&])/s, 'reset-password');

type State = Parameters<typeof getPathFromState>[0];

/** Removes the top page, but keeps other pages in the same navigator. */
function withoutTop(state: State): State {
  const top = state.routes.at(-1)!;
  const isShared = (top.state?.routes.length ?? 0) > 1;
  const rest = isShared ? [{...top, state: withoutTop(top.state!)}] : [];
  const routes = [...state.routes.slice(0, -1), ...rest];
  // Without an index, React Navigation would show the first page.
  return {routes, index: routes.length - 1} as State;
}

/**
 * These cover another page, whose URL stays in the address bar, so that a reload opens it again.
 * The same holds for payment pages, whose own URL contains personal data.
 */
const firstRunScreens: readonly unknown[] = [
  SCREENS.privacyPermissionRequest,
  SCREENS.pushPermissionRequest,
];
