import {
  findFocusedRoute,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
} from '@react-navigation/native';
import {LOCALES} from '@/core/configs/configsSlice';
import type {Routes} from '@/core/navigation/routes';
import {APP_URL_SCHEME} from '@/core/platformFlags';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {getSiteLink, openSiteLink} from './siteLinks';

/** The website's addresses of a page begin with a language. */
const inAll = (path: string) => LOCALES.map((locale) => `${locale}/${path}`);

/** The pages that have an address. In a browser it stands in the address bar, and back and forward work. */
export const linking: LinkingOptions<Routes> = {
  prefixes: [APP_URL_SCHEME],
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
                alias: ['find', ...inAll('search'), ...inAll('find')],
              },
              [NAVIGATORS.filters]: 'filters',
            },
          },
          [NAVIGATORS.journeys]: 'journeys',
          [NAVIGATORS.tripPlanner]: 'planner',
          [NAVIGATORS.favourites]: 'favorieten',
          [SCREENS.rootMenu]: 'menu',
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
        },
      },
      [NAVIGATORS.menu]: {
        screens: {
          [SCREENS.language]: 'menu/language',
          [SCREENS.addLocation]: 'add_newlocation',
          [SCREENS.help]: 'menu/help',
          [SCREENS.deleteUser]: 'menu/delete-account',
        },
      },
      [SCREENS.profile]: {path: 'profiel', alias: inAll('profile')},
      [SCREENS.account]: {path: 'account/:action?', alias: inAll('account/:action?')},
      [SCREENS.poiPhotos]: 'photos/:poiId',
      [SCREENS.reviewsModal]: 'reviews/:poiId',
      [SCREENS.showOnMap]: 'show-on-map/:poiId',
      [SCREENS.editLocation]: 'edit-location/:poiId',
      [SCREENS.publicProfile]: {path: 'users/:username', alias: inAll('users/:username')},
      developmentNavigator: {
        screens: {
          developmentScreen: 'development',
          developmentGalleryScreen: 'development/gallery/:page?',
        },
      },
    },
  },
  getStateFromPath: (path, config) => {
    // What a start shows anyway needn't be looked for among all patterns.
    if (path === '/') return {routes: [{name: NAVIGATORS.tab}]};
    // The second step of joining needs the address from the first, which is kept nowhere.
    const state =
      getStateFromPath(path.replace('join/details', 'join'), config) ?? openSiteLink(path);
    // The address bar would keep the link as it came, with the code or password in it.
    if (state?.routes.at(-1)?.name === NAVIGATORS.auth) delete findFocusedRoute(state)?.path;
    return state;
  },
  getPathFromState: (state, config) => {
    const isAsked = questions.includes(findFocusedRoute(state)?.name);
    const page = isAsked ? ({routes: state.routes.slice(0, -1)} as typeof state) : state;
    const route = findFocusedRoute(page);
    const link = isAsked ? route?.path : undefined;
    // The navigation kit would add all other parameters as a query, even passwords.
    return link ?? getSiteLink(route) ?? getPathFromState(page, config).split('?')[0];
  },
};

/** They lie over the page that a link has opened: a browser that loads it anew has to find it again. */
const questions: readonly unknown[] = [
  SCREENS.privacyPermissionRequest,
  SCREENS.pushPermissionRequest,
];
