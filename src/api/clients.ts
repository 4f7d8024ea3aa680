import {get} from '@/core/configRegistry';
import {loadAuth} from '@/platform/auth';
import type {Client, ResolvedRequestOptions} from './runtime/client';
import {client as apiV2Client} from './apiV2/client.gen';
import {client as journeysSearchClient} from './journeysSearch/client.gen';
import {client as offlineClient} from './offline/client.gen';
import {client as searchClient} from './search/client.gen';

export {apiV2Client, journeysSearchClient, offlineClient, searchClient};

/**
 * Tells the generated clients, once, where their services are. Before that they cannot send. All
 * services here are our own: no other may get a token.
 */
export function setUpClients() {
  setUp(searchClient, get('SEARCH_PROXY_BASE_URL'));
  setUp(offlineClient, get('OFFLINE_BASE_URL'));
  setUp(apiV2Client, get('API_URL_V2'));
  setUp(journeysSearchClient, `${get('SEARCH_PROXY_BASE_URL')}/journeys`);
}

const setUp = (client: Client, baseUrl: string | undefined) => {
  // Without it a web page in place of an answer, as hotel networks send it, would count as data.
  client.setConfig({baseUrl, parseAs: 'json', auth: readToken});
  client.interceptors.error.use(rejectUnanswered);
};

/** Goes with the operations for which the contract asks for it; anonymous users have one too. */
const readToken = async () => (await (await loadAuth()).getIdToken()) ?? undefined;

/** Left to itself the client reports what never reached the service like an answer of the service. */
const rejectUnanswered = (
  error: unknown,
  response: Response | undefined,
  _request: Request,
  {signal}: Pick<ResolvedRequestOptions, 'signal'>,
) => {
  if (response) return error;
  // Phones have another name for it.
  throw signal?.aborted ? new DOMException('Aborted', 'AbortError') : error;
};
