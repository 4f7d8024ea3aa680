import {
  findFocusedRoute,
  getPathFromState as convert,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {patterns, routesWithPageUrl} from './patterns';
import {isPayment} from './replacePaymentPage';

type State = NavigationState | PartialState<NavigationState>;

/** The URL that browsers show for these pages. A reload then opens the top page, or a similar one. */
export function getPathFromState(state: State): string {
  const top = findFocusedRoute(state);
  const isOverlay = firstRunScreens.includes(top?.name) || isPayment(top);
  const page = isOverlay ? withoutTop(state) : state;
  const route = findFocusedRoute(page);
  const link = isOverlay ? route?.path : undefined;
  return (
    link ??
    getUrlFromParams(route) ??
    getRouteUrl(page) ??
    getJourneyUrl(page) ??
    // Removes the query, because React Navigation adds all other parameters to it, even passwords.
    convert(page, patterns).split('?')[0]
  );
}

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

/** The URL of a page whose parameters contain it. */
const getUrlFromParams = (route?: {name: string; params?: object}) => {
  // Trips aren't stored, so a reload opens the page where they are chosen.
  if (route?.name === SCREENS.tripPlannerDetail) return '/planner';
  if (!routesWithPageUrl.includes(route?.name)) return undefined;
  const {sitecode, pageUrl} = (route?.params ?? {}) as Partial<Routes['poiDetailsScreen']>;
  if (pageUrl) return toPath(pageUrl);
  return sitecode ? `/en/${encodeURIComponent(sitecode)}` : undefined;
};

/** Days and sights of a camper route have the URL of their route, because they need its data. */
function getRouteUrl({routes}: State) {
  const {name, state} = routes.at(-1) ?? {};
  if (name !== NAVIGATORS.routes) return undefined;
  const page = state?.routes.findLast((each) => each.name === SCREENS.routeDetailScreen);
  const {routeId} = (page?.params ?? {}) as Partial<Routes['routeDetailScreen']>;
  return routeId === undefined ? undefined : `/routes/${encodeURIComponent(routeId)}`;
}

/** Pages that create or edit a journey have the URL of the page where this began. */
function getJourneyUrl({routes}: State) {
  const tabs = routes.at(-1)?.state;
  const tab = tabs?.routes[tabs.index ?? tabs.routes.length - 1];
  if (tab?.name !== NAVIGATORS.journeys) return undefined;
  const urls = tab.state?.routes.map(({name, params = {}, path}) => {
    if (name === SCREENS.journeyDetails) return toJourneyUrl(params);
    // `path` also contains the filters of a link to the overview.
    return name === SCREENS.createJourney ? '/journeys/create' : path;
  });
  return urls?.findLast(Boolean) ?? '/journeys';
}

const toJourneyUrl = ({permalink, username, slug}: Routes['journeyDetailsScreen']) => {
  const path = permalink || (username && slug && `${username}/journeys/${slug}`);
  return path && `/users/${path.split('/').map(encodeURIComponent).join('/')}`;
};

/**
 * Turns a link into a path on this host. With two slashes at the start, it would be another host.
 */
export const toPath = (link: string) => `/${link.replace(/^[/\\\s]+/, '')}`;
