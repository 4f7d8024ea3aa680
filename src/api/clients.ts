import {get} from '@/core/configRegistry';
import {loadAuth} from '@/platform/auth';
import type {Client, ResolvedRequestOptions} from './runtime/client';
import {client as apiV2Client} from './apiV2/client.gen';
import {client as journeysSearchClient} from './journeysSearch/client.gen';
import {client as offlineClient} from './offline/client.gen';
import {client as searchClient} from './search/client.gen';
import {fetchInTime} from './timeouts';

export {apiV2Client, journeysSearchClient, offlineClient, searchClient};

/**
 * Sets the base URLs of the generated clients. Call it once, before their first request. Every
 * service here must be our own, because these clients send the user's token.
 */
export function setUpClients() {
  setUp(searchClient, get('SEARCH_PROXY_BASE_URL'));
  setUp(offlineClient, get('OFFLINE_BASE_URL'));
  setUp(apiV2Client, get('API_URL_V2'));
  setUp(journeysSearchClient, `${get('SEARCH_PROXY_BASE_URL')}/journeys`);
}

const setUp = (client: Client, baseUrl: string | undefined) => {
  // Without `parseAs`, an HTML page, such as the login page of a hotel's wifi, would count as data.
  client.setConfig({baseUrl, parseAs: 'json', auth: readToken, fetch: fetchInTime});
  client.interceptors.response.use(rejectEmptyJson);
  client.interceptors.error.use(rejectWithoutResponse);
};

/** Called only for operations with `security` in the contract. Anonymous users have tokens, too. */
const readToken = async () => (await (await loadAuth()).getIdToken()) ?? undefined;

/**
 * On Android, a response that breaks off before its body has an empty body, and the client would
 * return `{}`.
 */
const rejectEmptyJson = (response: Response) => {
  const readText = response.text.bind(response);
  response.text = async () => {
    const text = await readText();
    const isJson = response.headers.get('Content-Type')?.includes('json');
    if (!text && isJson && response.ok) throw new TypeError('The response broke off');
    return text;
  };
  return response;
};

/** By default, the client reports a network failure like an error response of the service. */
const rejectWithoutResponse = (
  error: unknown,
  response: Response | undefined,
  _request: Request,
  {signal}: Pick<ResolvedRequestOptions, 'signal'>,
) => {
  if (response) return error;
  // On phones, the error of an aborted request has another name.
  throw signal?.aborted ? new DOMException('Aborted', 'AbortError') : error;
};
