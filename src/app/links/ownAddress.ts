import type {NavigationState, PartialRoute, PartialState, Route} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';

/**
 * What browsers show as the address of a page that its parameters name; other pages have theirs in the
 * table. Thanks for a review can't be shown again, so a reload leads from there to the site, too.
 */
export const getOwnAddress = (route?: Pick<PartialRoute<Route<string>>, 'name' | 'params'>) => {
  // A trip is kept nowhere: a reload leads to where it is chosen.
  if (route?.name === SCREENS.tripPlannerDetail) return '/planner';
  if (!hasOwnAddress.includes(route?.name)) return undefined;
  const {sitecode, address} = (route?.params ?? {}) as Partial<Routes['poiDetailsScreen']>;
  if (address) return toAddress(address);
  return sitecode ? `/en/${encodeURIComponent(sitecode)}` : undefined;
};

/** Days and sights of a camper route share the address of the route: only its data leads to them. */
export function getRouteAddress({routes}: State) {
  const {name, state} = routes.at(-1) ?? {};
  if (name !== NAVIGATORS.routes) return undefined;
  const page = state?.routes.findLast((each) => each.name === SCREENS.routeDetailScreen);
  const {routeId} = (page?.params ?? {}) as Partial<Routes['routeDetailScreen']>;
  return routeId === undefined ? undefined : `/routes/${encodeURIComponent(routeId)}`;
}

/** What is planned or changed in the journeys tab leads back to where that began. */
export function getJourneyAddress({routes}: State) {
  const tabs = routes.at(-1)?.state;
  const tab = tabs?.routes[tabs.index ?? tabs.routes.length - 1];
  if (tab?.name !== NAVIGATORS.journeys) return undefined;
  const addresses = tab.state?.routes.map(({name, params = {}, path}) => {
    if (name === SCREENS.journeyDetails) return toJourneyAddress(params);
    // A link to the overview may filter it.
    return name === SCREENS.createJourney ? '/journeys/create' : path;
  });
  return addresses?.findLast(Boolean) ?? '/journeys';
}

const toJourneyAddress = ({permalink, username, slug}: Routes['journeyDetailsScreen']) => {
  const path = permalink || (username && slug && `${username}/journeys/${slug}`);
  return path && `/users/${path.split('/').map(encodeURIComponent).join('/')}`;
};

type State = NavigationState | PartialState<NavigationState>;

const hasOwnAddress: readonly unknown[] = [
  NAVIGATORS.rootSearch,
  SCREENS.poiDetails,
  SCREENS.onboarding,
  SCREENS.unavailableOffline,
  SCREENS.addReviewSuccess,
  SCREENS.addReviewFailed,
  SCREENS.addPhotosSuccess,
  SCREENS.addPhotosFailed,
];

/** A link as an address on this host: with two slashes at its beginning it would name another one. */
export const toAddress = (link: string) => `/${link.replace(/^[/\\\s]+/, '')}`;
