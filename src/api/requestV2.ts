import {select} from 'typed-redux-saga';
import {get} from '@/core/configRegistry';
import {getLocale} from '@/core/configs/configsSlice';
import {createHttpClient} from './httpClient';
import {send, type RequestOptions} from './send';

interface V2Options extends RequestOptions {
  /** Asks for another language than the app's. */
  lang?: string;
}

const client = createHttpClient();

/**
 * Asks API v2 as `request` of `requestV1` asks API v1, for workflows. The token is the store's, as it
 * is: only the generated operations renew it first. A web page in place of an answer fails here, too.
 */
export function* request<Answer = unknown>(
  method = 'get',
  url: string,
  {withLocale = true, lang, headers, ...options}: V2Options = {},
) {
  const language = lang || (withLocale && (yield* select(getLocale)));
  const defaults = {baseURL: get('API_URL_V2'), method, url};
  const answer = yield* send<Answer>(client, defaults, {
    ...options,
    headers: {...headers, ...(language && {'Accept-Language': language})},
  });
  // Some answers are plain text, so not every text is wrong.
  const isWebPage = typeof answer.data === 'string' && answer.data.trimStart().startsWith('<');
  if (isWebPage) throw new Error('The answer is a web page');
  return answer;
}
