import {select} from 'typed-redux-saga';
import {get} from '@/core/configRegistry';
import {getLocale, type Locale} from '@/core/configs/configsSlice';
import {apiHttpClient} from './apiHttpClient';
import {send, type RequestOptions} from './send';

interface V1Options extends RequestOptions {
  /** Camper routes have no Italian and no Spanish texts. */
  overrideLocaleForRoutes?: boolean;
}

/** Asks API v1 and gives the whole answer. Fails for any status but 2xx, with the answer in `response`. */
export function* request<Answer = unknown>(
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
  return yield* send<Answer>(apiHttpClient, defaults, {...options, params: query});
}

const routeLocale = (locale: Locale) => (locale === 'it' || locale === 'es' ? 'en' : locale);
