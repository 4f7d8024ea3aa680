import type {NestedRoute} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import type {MessageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import type {AnalyticsEvent} from '@/services/analytics/events/event';
import type {IconName} from '@/ui/Icon';

export type MenuItem = {
  title: MessageId;
  icon: IconName;
  /** A navigator, and the screen to open in it unless it is the first. */
  navigateTo: readonly [navigator: 'menuNavigator' | 'routesNavigator', target?: NestedRoute];
  event: AnalyticsEvent;
};

export const menuItems: readonly MenuItem[] = [
  {
    title: 'app.main-menu.reservations',
    icon: 'camping',
    navigateTo: [NAVIGATORS.menu, {screen: SCREENS.bookings}],
    event: ANALYTICS_EVENT.MENU_BOOKINGS,
  },
  {
    title: 'routes.promotedRoute.allRoutes.tag',
    icon: 'routes',
    navigateTo: [NAVIGATORS.routes],
    event: ANALYTICS_EVENT.MENU_ROUTES,
  },
  {
    title: 'settings.items.offline.title',
    icon: 'external_link',
    navigateTo: [NAVIGATORS.menu, {screen: SCREENS.offline}],
    event: ANALYTICS_EVENT.MENU_OFFLINE_LOCATIONS,
  },
  {
    title: 'add.flow.list.new.location',
    icon: 'plus',
    navigateTo: [NAVIGATORS.menu, {screen: SCREENS.addLocation}],
    event: ANALYTICS_EVENT.ADDNEWLOCATION_MENU,
  },
  {
    title: 'app.main-menu.help',
    icon: 'infoRound',
    navigateTo: [NAVIGATORS.menu, {screen: SCREENS.help}],
    event: ANALYTICS_EVENT.MENU_HELP,
  },
];
