import type {AxiosRequestConfig} from 'axios';
import {call, select} from 'typed-redux-saga';
import {getIdToken} from '@/core/auth';
import {get} from '@/core/configRegistry';
import {getLocale, type Locale} from '@/core/configs/configsSlice';
import {apiHttpClient} from './apiHttpClient';
import {LOCALE_MAPPING} from './localeMapping';

interface RequestOptions extends AxiosRequestConfig {
  headers?: Record<string, string>;
  /** `locale` replaces the current language. */
  params?: Record<string, unknown> & {locale?: Locale};
  /** Sends the user's token. If there is none, the request is sent without it. */
  withAuthentication?: boolean;
  /** Asks for a response in the app's language. True by default. */
  withLocale?: boolean;
  overrideLocaleForRoutes?: boolean;
}

/**
 * Sends a request to API v1 and returns the whole response. Throws for any status but 2xx, with the
 * response in the error's `response`, and for an HTML page, such as a hotel's wifi login.
 */
export function* request<Data = unknown>(
  method = 'get',
  url: string,
  {
    withAuthentication = false,
    withLocale = true,
    overrideLocaleForRoutes = false,
    headers,
    params,
    ...settings
  }: RequestOptions = {},
) {
  const token = withAuthentication && (yield* select(getIdToken));
  const locale = params?.locale || (withLocale && (yield* select(getLocale)));
  const service = overrideLocaleForRoutes && !params?.locale ? 'routes' : 'apiV1';
  const query = locale ? {...params, locale: LOCALE_MAPPING[locale][service]} : params;
  const config = {
    baseURL: get('API_URL'),
    method,
    url,
    withCredentials: withAuthentication,
    headers: {...headers, ...(token && {Authorization: `Bearer ${token}`})},
    params: sortByName(query),
    ...settings,
  };
  const response = yield* call(() => apiHttpClient.request<Data>(config));
  // Axios parses JSON, so a string means that the response wasn't JSON.
  if (response.data && typeof response.data === 'string')
    throw new Error('The response is not JSON');
  return response;
}

/** Sorts the parameters, so that the same request always has the same URL. */
const sortByName = (params: Record<string, unknown> = {}) =>
  Object.fromEntries(
    Object.keys(params)
      .sort()
      .map((name) => [name, params[name]]),
  );
