import {decodeText} from '@/core/decodeText';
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
 * The website's page of a site, "/nl/nederland/utrecht/zeist/12345/de-boshoek" or just "/nl/12345",
 * or of a country, region or city. Whatever doesn't begin with a language is none.
 */
export function readWebsitePath(path: string) {
  const [locale = '', ...pieces] = path.split('?')[0].split('/').filter(Boolean).map(decodeText);
  const places = pieces.slice(0, 5);
  if (!isLanguage.test(locale) || !places.length || places.some(isStep)) return undefined;

  const queryParams = parseUrlParams(path);
  const sitecode = places.findLast((piece) => isNumber.test(piece)) ?? places[3];
  if (sitecode) {
    const {action} = queryParams;
    const params = {locale, sitecode, ...(action && {action})};
    return {routes: [{name: SCREENS.poiDetailsLoadingScreen, params}]};
  }
  const [country, region, city] = places;
  const params = {locale, country, region, city, queryParams};
  return {routes: [{name: SCREENS.destinationLoadingScreen, params}]};
}

/** Browsers also bring back addresses made of route names. */
const isLanguage = /^[a-z]{2}(-[a-z]{2})?$/i;
/** By pattern: `Number()` also reads "0x10" and "Infinity". */
const isNumber = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;
/** Leads to other pages, in whatever address it ends up. */
const isStep = (piece: string) => piece === '.' || piece === '..';
