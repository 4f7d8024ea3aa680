import type {LinkingOptions} from '@react-navigation/native';
import {consumePendingPayment} from '@/bookings/pendingPayment';
import type {Routes} from '@/core/navigation/routes';
import {APP_URL_SCHEME} from '@/core/platformFlags';
import {links} from '@/platform/links';
import {getPathFromState} from './getPathFromState';
import {getStateFromPath} from './getStateFromPath';
import {patterns} from './patterns';

/** `app.json` lists the same hosts, so that phones open their links in the app. */
const websites = [
  'https://tarvio.example',
  'https://www.tarvio.example',
  'https://acceptance.tarvio.example',
];

/** How React Navigation finds the pages of a link, and the URL of a page. */
export const linking: LinkingOptions<Routes> = {
  prefixes: [APP_URL_SCHEME, ...websites],
  config: patterns,
  // Only called on phones: browsers have the URL in their address bar.
  getInitialURL: async () => {
    const url = await links.initialUrl();
    return url?.includes('/poiBooking/') && !(await consumePendingPayment()) ? undefined : url;
  },
  // `useDeepLinks` opens the links that reach the running app.
  subscribe: () => () => {},
  getStateFromPath,
  getPathFromState,
};
