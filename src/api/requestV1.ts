import type {AxiosRequestConfig} from 'axios';
import {call, select} from 'typed-redux-saga';
import {getIdToken} from '@/core/auth';
import {get} from '@/core/configRegistry';
import {getLocale, type Locale} from '@/core/configs/configsSlice';
import {apiHttpClient} from './apiHttpClient';

interface RequestOptions extends AxiosRequestConfig {
  headers?: Record<string, string>;
  params?: Record<string, unknown>;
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
  let query = params;
  if (withLocale && !params?.locale) {
    const locale = yield* select(getLocale);
    query = {...params, locale: overrideLocaleForRoutes ? routeLocale(locale) : locale};
  }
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

/** Camper routes have no Italian and no Spanish texts. */
export const routeLocale = (locale: Locale) => (locale === 'it' || locale === 'es' ? 'en' : locale);

/** Sorts the parameters, so that the same request always has the same URL. */
const sortByName = (params: Record<string, unknown> = {}) =>
  Object.fromEntries(
    Object.keys(params)
      .sort()
      .map((name) => [name, params[name]]),
  );
