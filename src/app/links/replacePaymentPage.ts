import {
  CommonActions,
  findFocusedRoute,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import {isPaymentPage} from '@/bookings/paymentPage';
import type {Routes} from '@/core/navigation/routes';
import {SCREENS} from '@/core/screens';
import type {Page} from './landing';

/**
 * A payment page ends with a link to its result. This replaces the payment page with the result, so
 * that going back leads to the site. Returns undefined for other links.
 */
export function replacePaymentPage(open: NavigationState, link: PartialState<NavigationState>) {
  if (findFocusedRoute(link)?.name !== SCREENS.poiBookingResult) return undefined;
  const routesBelow = open.routes.filter((route) => !route.state?.routes.some(isPayment));
  if (routesBelow.length === open.routes.length) return undefined;
  const routes: Page[] = [...routesBelow, link.routes.at(-1)!];
  return CommonActions.reset({index: routesBelow.length, routes});
}

export const isPayment = (route?: {name: string; params?: object}) =>
  route?.name === SCREENS.webView && isPaymentPage((route.params as Routes['webViewScreen']).url);
