import {apiV2Client, setUpClients} from '@/api/clients';
import {set} from '@/core/configRegistry';
import {listen} from './listen';
import {createTestBackend} from './testBackend';

/** For tests: the stand-in backend, which all requests go to. */
export const startService = async () => {
  const {traffic, app, fetch, tokenOf} = createTestBackend();
  const {address, close} = await listen(app.fetch);
  set('API_URL', `${address}/services/api-v1`);
  set('API_URL_V2', `${address}/services/api-v2`);
  setUpClients();
  // Node would keep the connection, and the test, for a while.
  apiV2Client.setConfig({fetch});
  return {
    traffic,
    close,
    tokenOf: (uid: string) => tokenOf(uid).Authorization.replace('Bearer ', ''),
    countOf: (operation: string) => traffic.requests(operation).length,
  };
};
