import {select} from 'typed-redux-saga';
import {get} from '@/core/configRegistry';
import {getLocale, type Locale} from '@/core/configs/configsSlice';
import {apiHttpClient} from './apiHttpClient';
import {send, type RequestOptions} from './send';

interface V1Options extends RequestOptions {
  overrideLocaleForRoutes?: boolean;
}

/**
 * Sends a request to API v1 and returns the whole response. Throws for any status but 2xx, with the
 * response in the error's `response`, and for an HTML page, such as a hotel's wifi login.
 */
export function* request<Data = unknown>(
  method = 'get',
  url: string,
  {withLocale = true, overrideLocaleForRoutes = false, params, ...options}: V1Options = {},
) {
  let query = params;
  if (withLocale && !params?.locale) {
    const locale = yield* select(getLocale);
    query = {...params, locale: overrideLocaleForRoutes ? routeLocale(locale) : locale};
  }
  const defaults = {baseURL: get('API_URL'), method, url};
  const response = yield* send<Data>(apiHttpClient, defaults, {...options, params: query});
  // Axios parses JSON, so a string means that the response wasn't JSON.
  if (response.data && typeof response.data === 'string') throw new Error('The answer is no JSON');
  return response;
}

/** Camper routes have no Italian and no Spanish texts. */
export const routeLocale = (locale: Locale) => (locale === 'it' || locale === 'es' ? 'en' : locale);
