import type {PartialRoute, Route} from '@react-navigation/native';
import {LOCALES} from '@/core/configs/configsSlice';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {DetailPageContainerSource} from '@/locations/detailPageSource';

/**
 * A site's page has its address on the website: "/nl/nederland/utrecht/zeist/12345/de-boshoek". Only
 * the language and the number matter. This opens it above the tabs.
 */
export const openSiteLink = (path: string) => {
  const [locale, ...pieces] = path.split(/[?#]/)[0].split('/').filter(Boolean);
  const sitecode = pieces.slice(0, 5).findLast((piece) => /^\d+$/.test(piece));
  if (!sitecode || !LOCALES.some((known) => known === locale)) return undefined;
  const params: Routes['poiDetailsScreen'] = {sitecode, source: DetailPageContainerSource.deeplink};
  return {routes: [{name: NAVIGATORS.tab}, {name: SCREENS.poiDetails, params}]};
};

/**
 * The address of a site's page; other pages have theirs in the table. Thanks for a review can't be
 * shown again, so a reload leads from there to the site, too.
 */
export const getSiteLink = (route?: Pick<PartialRoute<Route<string>>, 'name' | 'params'>) => {
  if (!showsSite.includes(route?.name)) return undefined;
  const {sitecode, address} = (route?.params ?? {}) as Partial<Routes['poiDetailsScreen']>;
  return address ?? `/en/${sitecode}`;
};

const showsSite: readonly unknown[] = [
  SCREENS.poiDetails,
  SCREENS.addReviewSuccess,
  SCREENS.addReviewFailed,
  SCREENS.addPhotosSuccess,
  SCREENS.addPhotosFailed,
];
