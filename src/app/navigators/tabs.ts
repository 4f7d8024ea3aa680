import {NAVIGATORS, SCREENS} from '@/core/screens';

/** The five areas of the app, in the order of the bar. */
export const tabs = [
  {
    name: NAVIGATORS.mainSearch,
    titleId: 'app.tab-nav.search',
    icon: 'search',
    testLabel: 'Tabbar-Search',
  },
  {
    name: NAVIGATORS.journeys,
    titleId: 'journeys.title',
    icon: 'routes',
    testLabel: 'Tabbar-Journeys',
  },
  {
    name: NAVIGATORS.tripPlanner,
    titleId: 'home.overview.tabs.routeplanner',
    icon: 'suitcase',
    testLabel: 'Tabbar-TripPlanner',
  },
  {
    name: NAVIGATORS.favourites,
    titleId: 'app.tab-nav.favorites',
    icon: 'heart',
    testLabel: 'Tabbar-Favourites',
  },
  {
    name: SCREENS.rootMenu,
    titleId: 'app.main-menu.account',
    icon: 'myAccount',
    testLabel: 'Tabbar-Account',
  },
] as const;

/** Routes inside a tab that take the whole screen. */
export const routesWithoutBar: readonly string[] = [
  NAVIGATORS.filters,
  SCREENS.filter,
  SCREENS.savedFilters,
  SCREENS.searchScreen,
  SCREENS.poiDetails,
  NAVIGATORS.addReview,
  NAVIGATORS.addPhotos,
  SCREENS.unavailableOffline,
  SCREENS.webView,
  SCREENS.journeyDetails,
  SCREENS.journeyMapPreview,
  SCREENS.editJourney,
  SCREENS.editJourneyDestinations,
  SCREENS.editJourneyActivity,
  SCREENS.createJourney,
  SCREENS.createJourneyDiscover,
  SCREENS.journeyRouteOptions,
  SCREENS.createJourneyDetails,
  SCREENS.journeysOverviewFilters,
];
