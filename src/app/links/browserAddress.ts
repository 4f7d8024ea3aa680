import type {NavigationState, PartialRoute, PartialState, Route} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';

/**
 * The URL that browsers show for a page whose parameters contain it; `linking` has the other URLs.
 * Result pages of reviews and photos have their site's URL: a reload can't show them again.
 */
export const getAddressFromParams = (
  route?: Pick<PartialRoute<Route<string>>, 'name' | 'params'>,
) => {
  // Trips aren't stored, so a reload opens the page where they are chosen.
  if (route?.name === SCREENS.tripPlannerDetail) return '/planner';
  if (!routesWithAddress.includes(route?.name)) return undefined;
  const {sitecode, address} = (route?.params ?? {}) as Partial<Routes['poiDetailsScreen']>;
  if (address) return toAddress(address);
  return sitecode ? `/en/${encodeURIComponent(sitecode)}` : undefined;
};

/** Days and sights of a camper route have the URL of their route, because they need its data. */
export function getRouteAddress({routes}: State) {
  const {name, state} = routes.at(-1) ?? {};
  if (name !== NAVIGATORS.routes) return undefined;
  const page = state?.routes.findLast((each) => each.name === SCREENS.routeDetailScreen);
  const {routeId} = (page?.params ?? {}) as Partial<Routes['routeDetailScreen']>;
  return routeId === undefined ? undefined : `/routes/${encodeURIComponent(routeId)}`;
}

/** Pages that create or edit a journey have the URL of the page where this began. */
export function getJourneyAddress({routes}: State) {
  const tabs = routes.at(-1)?.state;
  const tab = tabs?.routes[tabs.index ?? tabs.routes.length - 1];
  if (tab?.name !== NAVIGATORS.journeys) return undefined;
  const addresses = tab.state?.routes.map(({name, params = {}, path}) => {
    if (name === SCREENS.journeyDetails) return toJourneyAddress(params);
    // `path` also contains the filters of a link to the overview.
    return name === SCREENS.createJourney ? '/journeys/create' : path;
  });
  return addresses?.findLast(Boolean) ?? '/journeys';
}

const toJourneyAddress = ({permalink, username, slug}: Routes['journeyDetailsScreen']) => {
  const path = permalink || (username && slug && `${username}/journeys/${slug}`);
  return path && `/users/${path.split('/').map(encodeURIComponent).join('/')}`;
};

type State = NavigationState | PartialState<NavigationState>;

const routesWithAddress: readonly unknown[] = [
  NAVIGATORS.rootSearch,
  SCREENS.poiDetails,
  SCREENS.onboarding,
  SCREENS.unavailableOffline,
  SCREENS.addReviewSuccess,
  SCREENS.addReviewFailed,
  SCREENS.addPhotosSuccess,
  SCREENS.addPhotosFailed,
];

/**
 * Turns a link into a path on this host. With two slashes at the start, it would be another host.
 */
export const toAddress = (link: string) => `/${link.replace(/^[/\\\s]+/, '')}`;
