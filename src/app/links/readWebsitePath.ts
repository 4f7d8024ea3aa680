import {safeDecodeURIComponent} from '@/core/safeDecodeURIComponent';
import {SCREENS} from '@/core/screens';
import {parseUrlParams} from './parseUrlParams';

declare module '@/core/screens' {
  interface RouteParams {
    poiDetailsLoadingScreen: {locale?: string; sitecode?: string; action?: string} | undefined;
    destinationLoadingScreen:
      | {
          locale?: string;
          country?: string;
          region?: string;
          city?: string;
          queryParams?: Partial<Record<string, string>>;
        }
      | undefined;
  }
}

/**
 * Reads URLs of the website: of a site, such as "/nl/nederland/utrecht/zeist/12345/de-boshoek" or
 * "/nl/12345", or of a country, region or city. Undefined if the URL doesn't start with a language.
 */
export function readWebsitePath(path: string) {
  const [locale = '', ...segments] = path
    .split('?')[0]
    .split('/')
    .filter(Boolean)
    .map(safeDecodeURIComponent);
  const places = segments.slice(0, 5);
  if (!isLanguage.test(locale) || !places.length || places.some(isDotSegment)) return undefined;

  const queryParams = parseUrlParams(path);
  const sitecode = places.findLast((segment) => isNumber.test(segment)) ?? places[3];
  if (sitecode) {
    const {action} = queryParams;
    const params = {locale, sitecode, ...(action && {action})};
    return {routes: [{name: SCREENS.poiDetailsLoadingScreen, params}]};
  }
  const [country, region, city] = places;
  const params = {locale, country, region, city, queryParams};
  return {routes: [{name: SCREENS.destinationLoadingScreen, params}]};
}

/** Excludes URLs that consist of route names, which browsers may open again. */
const isLanguage = /^[a-z]{2}(-[a-z]{2})?$/i;
/** A pattern, because `Number()` also accepts "0x10" and "Infinity". */
const isNumber = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;
/** These would change the path of every URL that contains them. */
const isDotSegment = (segment: string) => segment === '.' || segment === '..';
