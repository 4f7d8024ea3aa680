import {select} from 'typed-redux-saga';
import {get} from '@/core/configRegistry';
import {getLocale} from '@/core/configs/configsSlice';
import {createHttpClient} from './httpClient';
import {send, type RequestOptions} from './send';

interface V2Options extends RequestOptions {
  /** The language of the response, if not the app's. */
  lang?: string;
}

const client = createHttpClient();

/**
 * Sends a request to API v2 from a workflow, and fails in the same cases as `request` of
 * `requestV1`. It sends the token of the store as it is, which may have expired; API v1 and the
 * generated clients renew it first.
 */
export function* request<Data = unknown>(
  method = 'get',
  url: string,
  {withLocale = true, lang, headers, ...options}: V2Options = {},
) {
  const language = lang || (withLocale && (yield* select(getLocale)));
  const defaults = {baseURL: get('API_URL_V2'), method, url};
  const response = yield* send<Data>(client, defaults, {
    ...options,
    headers: {...headers, ...(language && {'Accept-Language': language})},
  });
  // Some responses of API v2 are plain text, so only HTML is an error.
  const isWebPage = typeof response.data === 'string' && response.data.trimStart().startsWith('<');
  if (isWebPage) throw new Error('The answer is a web page');
  return response;
}
