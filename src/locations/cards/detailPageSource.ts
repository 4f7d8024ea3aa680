/** Where a location's page was opened from, as analytics reports it. */
export const DetailPageContainerSource = {
  list: 'list',
  map: 'map',
  journeyDetails: 'journeyDetails',
  routeDetails: 'routeDetails',
  tripplannerList: 'tripplannerList',
  tripplannerMap: 'tripplannerMap',
  poiDetailsNearbySection: 'poiDetailsNearbySection',
  favoritesList: 'favoritesList',
  favoritesMap: 'favoritesMap',
  deeplink: 'deeplink',
  unknown: 'unknown',
} as const;
export type DetailPageContainerSource = keyof typeof DetailPageContainerSource;

declare module '@/core/screens' {
  interface RouteParams {
    poiDetailsScreen: {
      sitecode: string;
      source?: DetailPageContainerSource;
      /** The page's URL path in browsers. The page sets it when the site has loaded. */
      pageUrl?: string;
    };
  }
}
