import {useRoute, type RouteProp} from '@react-navigation/native';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearchDestination} from '@/api/search';
import {safeDecodeURIComponent} from '@/core/safeDecodeURIComponent';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS} from '@/core/screens';
import {LoadingOrErrorPage} from '@/ui/LoadingOrErrorPage';
import {searchTab, useReplaceLoadingScreen, useOpenLinkTarget} from './landing';

/** Shows the country, region or town of a link in the search tab. */
export function DestinationLoadingScreen() {
  const {params = {}, path} = useRoute<RouteProp<Routes, 'destinationLoadingScreen'>>();
  const replaceLoadingScreen = useReplaceLoadingScreen();

  const page = useOpenLinkTarget(async () => {
    const {locale = 'en', country, region, city, queryParams} = params;
    const places = [country, region, city].filter((place) => place !== undefined);
    const {boundingBox, lat, lon, zoom} = await getDestination(`/${places.join('/')}`, locale);
    const search: Routes['rootSearchPage'] = {
      name: firstCharacterToUpperCase(places.at(-1)),
      ...splitQuery(queryParams),
      ...(boundingBox ? {boundingBox} : {lat, lon, zoom}),
      pageUrl: path,
    };
    return () =>
      replaceLoadingScreen((routesBelow) => {
        const below = routesBelow.at(-1);
        // Reuses open tabs. With new ones on top, going back would seem to do nothing.
        const tabs = below?.name === NAVIGATORS.tab ? below : undefined;
        return [...routesBelow.slice(0, tabs && -1), {...tabs, ...searchTab(search)}];
      });
  }, 'Error on redirectToDestination');
  return <LoadingOrErrorPage {...page} />;
}

const getDestination = (slug: string, language: string) =>
  unwrapResponse(
    getSearchDestination({query: {slug}, headers: {'accept-language': language}}),
    'Failed to fetch destination data',
  );

/** Collects the filters in `filters`, and passes the other parameters on as they are. */
function splitQuery(query: Partial<Record<string, string>> = {}) {
  const isFilter = ([name]: [string, unknown]) => name.startsWith('filters.');
  const entries = Object.entries(query);
  return {
    filters: Object.fromEntries(
      entries.filter(isFilter).map(([name, value = '']) => [name, safeDecodeURIComponent(value)]),
    ),
    ...Object.fromEntries(entries.filter((entry) => !isFilter(entry))),
  };
}

const firstCharacterToUpperCase = (text = '') => text.charAt(0).toUpperCase() + text.slice(1);
