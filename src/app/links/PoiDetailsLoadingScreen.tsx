import {useRoute, type RouteProp} from '@react-navigation/native';
import {getSearchResultsPreview} from '@/api/search';
import {log} from '@/core/log';
import type {Routes} from '@/core/navigation/routes';
import {Waiting} from '@/core/navigation/Waiting';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useLocale} from '@/i18n/useLocale';
import {DetailPageContainerSource} from '@/locations/detailPageSource';
import {searchTab, useErrorNavigation, useGiveWay, useLanding, type Page} from './landing';

/** Opens the page of a link's site, and on top of it what the link wants to do there. */
export function PoiDetailsLoadingScreen() {
  const {params = {}, path} = useRoute<RouteProp<Routes, 'poiDetailsLoadingScreen'>>();
  const {locale} = useLocale();
  const resetToPoiRoutes = useResetToPoiRoutes(path);
  const leave = useErrorNavigation();

  useLanding(params, async () => {
    const {sitecode, action} = params;
    if (!sitecode) return () => leave('host.error.location.notfound');
    if (!action) return () => resetToPoiRoutes(sitecode);
    if (action === 'booking') {
      return () => resetToPoiRoutes(sitecode, [{name: SCREENS.poiBooking, params: {sitecode}}]);
    }
    try {
      const site = await findSite(sitecode, params.locale ?? locale);
      if (!site) return () => leave('host.error.location.notfound');
      // The link can say anything, also the name of what every record has.
      const followUp = Object.hasOwn(followUps, action) ? followUps[action] : undefined;
      return () => resetToPoiRoutes(site.sitecode, followUp?.(site.poiId));
    } catch (error) {
      return () => {
        log.error('[PoiDetailsLoadingScreen] Error fetching search results:', error);
        leave('error.general');
      };
    }
  });
  return <Waiting />;
}

function useResetToPoiRoutes(link = '') {
  const giveWay = useGiveWay();
  return (sitecode: string, pages: Page[] = []) => {
    const params: Routes['poiDetailsScreen'] = {
      sitecode,
      source: DetailPageContainerSource.deeplink,
      // A browser that loads the page anew shall not open the others once more.
      address: link.split('?')[0] || undefined,
    };
    giveWay((beneath) => [
      ...(beneath.length ? beneath : [searchTab()]),
      {name: SCREENS.poiDetails, params},
      ...pages,
    ]);
  };
}

async function findSite(code: string, language: string) {
  const sitecode = Number(code);
  // Records number their sites, so nothing can be found by a name.
  if (!Number.isFinite(sitecode)) return undefined;
  const headers = {'accept-language': language};
  const {data} = await getSearchResultsPreview({query: {sitecode}, headers});
  if (!data || !('sitecode' in data)) return undefined;
  // "poi-123": as API v1 numbers the site.
  const poiId = Number(data.id.split('-').at(-1) || 'none');
  return Number.isFinite(poiId) ? {sitecode: String(data.sitecode), poiId} : undefined;
}

/** What a link can want to do with a site, each with the pages that lie on top of the site's then. */
const followUps: Partial<Record<string, (poiId: number) => Page[]>> = {
  add_photo: (poiId) => [
    {name: SCREENS.poiPhotos, params: {poiId}},
    openForm(NAVIGATORS.addPhotos, SCREENS.addPhotos, poiId),
  ],
  add_review: (poiId) => [
    {name: SCREENS.reviewsModal, params: {poiId}},
    openForm(NAVIGATORS.addReview, SCREENS.addReview, poiId),
  ],
  edit_location: (poiId) => [{name: SCREENS.editLocation, params: {poiId}}],
};

const openForm = (navigator: string, screen: string, poiId: number): Page => ({
  name: NAVIGATORS.app,
  params: {screen: navigator, params: {screen, params: {poiId}}},
});
