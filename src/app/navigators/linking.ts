import {getPathFromState, type LinkingOptions} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {APP_URL_SCHEME} from '@/core/platformFlags';
import {NAVIGATORS, SCREENS} from '@/core/screens';

/** The pages that have an address. In a browser it stands in the address bar, and back and forward work. */
export const linking: LinkingOptions<Routes> = {
  prefixes: [APP_URL_SCHEME],
  config: {
    initialRouteName: NAVIGATORS.tab,
    screens: {
      [NAVIGATORS.tab]: {
        screens: {
          [NAVIGATORS.mainSearch]: '',
          [NAVIGATORS.journeys]: 'journeys',
          [NAVIGATORS.tripPlanner]: 'planner',
          [NAVIGATORS.favourites]: 'favorieten',
          [SCREENS.rootMenu]: 'menu',
        },
      },
      developmentNavigator: {
        screens: {
          developmentScreen: 'development',
          developmentGalleryScreen: 'development/gallery/:page?',
        },
      },
    },
  },
  // The navigation kit would add all other parameters as a query, even passwords.
  getPathFromState: (state, config) => getPathFromState(state, config).split('?')[0],
};
