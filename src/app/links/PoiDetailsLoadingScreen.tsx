import {useRoute, type RouteProp} from '@react-navigation/native';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearchResultsPreview} from '@/api/search';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useLocale} from '@/i18n/useLocale';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {LoadingOrErrorPage} from '@/ui/LoadingOrErrorPage';
import {
  addPages,
  searchTab,
  useReplaceLoadingScreen,
  useOpenLinkTarget,
  type Page,
} from './landing';

/** Opens the site of a link and, on top of it, the pages for the link's `action`. */
export function PoiDetailsLoadingScreen() {
  const {params = {}, path} = useRoute<RouteProp<Routes, 'poiDetailsLoadingScreen'>>();
  const {locale} = useLocale();
  const resetToPoiRoutes = useResetToPoiRoutes(path);

  const page = useOpenLinkTarget(async () => {
    const {sitecode, action} = params;
    if (!sitecode) return undefined;
    if (!action) return () => resetToPoiRoutes(sitecode);
    if (action === 'booking') {
      return () => resetToPoiRoutes(sitecode, [{name: SCREENS.poiBooking, params: {sitecode}}]);
    }
    const site = await findSite(sitecode, params.locale ?? locale);
    if (!site) return undefined;
    // `action` can be any text, even "constructor", which every object has.
    const createPages = Object.hasOwn(pagesByAction, action) ? pagesByAction[action] : undefined;
    return () => resetToPoiRoutes(site.sitecode, createPages?.(site.poiId));
  }, '[PoiDetailsLoadingScreen] Error fetching search results:');
  return <LoadingOrErrorPage {...page} />;
}

function useResetToPoiRoutes(link = '') {
  const replaceLoadingScreen = useReplaceLoadingScreen();
  return (sitecode: string, pages: Page[] = []) => {
    const params: Routes['poiDetailsScreen'] = {
      sitecode,
      source: DetailPageContainerSource.deeplink,
      // Without the query, so that a reload doesn't open the other pages again.
      pageUrl: link.split('?')[0] || undefined,
    };
    replaceLoadingScreen((routesBelow) =>
      addPages(routesBelow.length ? routesBelow : [searchTab()], [
        {name: SCREENS.poiDetails, params},
        ...pages,
      ]),
    );
  };
}

async function findSite(code: string, language: string) {
  const sitecode = Number(code);
  // Sites can only be found by their number.
  if (!Number.isFinite(sitecode)) return undefined;
  const headers = {'accept-language': language};
  const data = await unwrapResponse(getSearchResultsPreview({query: {sitecode}, headers}));
  if (!('sitecode' in data)) return undefined;
  // The id "poi-123" contains the number of the site in API v1.
  const poiId = Number(data.id.split('-').at(-1) || 'none');
  return Number.isFinite(poiId) ? {sitecode: String(data.sitecode), poiId} : undefined;
}

/** The actions that a link can contain, with the pages that each opens on top of the site. */
const pagesByAction: Partial<Record<string, (poiId: number) => Page[]>> = {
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
  state: {routes: [{name: navigator, state: {routes: [{name: screen, params: {poiId}}]}}]},
});
