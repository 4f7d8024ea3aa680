import {apiV2Client, setUpClients} from '@/api/clients';
import {set} from '@/core/configRegistry';
import {listen} from './listen';
import {createTestBackend} from './testBackend';

/** For tests: starts the mock backend. The app's requests to API v1 and API v2 go to it. */
export const startTestServer = async () => {
  const {traffic, app, fetch, authHeadersOf} = createTestBackend();
  const {url, close} = await listen(app.fetch);
  set('API_URL', `${url}/services/api-v1`);
  set('API_URL_V2', `${url}/services/api-v2`);
  setUpClients();
  // Avoids a real connection: Node would keep it open and delay the end of the test.
  apiV2Client.setConfig({fetch});
  return {
    traffic,
    close,
    tokenOf: (uid: string) => authHeadersOf(uid).Authorization.replace('Bearer ', ''),
    countRequests: (operation: string) => traffic.requests(operation).length,
  };
};
