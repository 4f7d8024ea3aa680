import {createBackend, type StartSettings} from './createBackend';
import type {Backend} from './contract/backend';
import {createTraffic} from './faults';
import {createSignIn} from './signIn/signIn';
import {createState} from './state';

export type TestBackend = ReturnType<typeof createTestBackend>;

/**
 * A new backend in the process of the test. Generated clients reach it with
 * `client.setConfig({baseUrl: 'http://mock-backend/services/search', fetch: backend.fetch})`, browsers
 * with `listen(backend.app.fetch)`. A bug in the backend (see `reportBug`) fails the running test.
 */
export const createTestBackend = ({
  os = 'android',
  reportBug = failTest,
}: Partial<StartSettings & Pick<Backend, 'reportBug'>> = {}) => {
  const state = createState();
  const parts = {state, signIn: createSignIn(state), traffic: createTraffic(), reportBug};
  const app = createBackend({os}, parts);
  return {
    ...parts,
    app,
    /** Like the real `fetch`, rejects when the caller aborts the request. */
    fetch: (...call: Parameters<typeof fetch>) =>
      new Promise<Response>((resolve, reject) => {
        const request = new Request(...call);
        request.signal.addEventListener('abort', () => reject(request.signal.reason));
        Promise.resolve(app.fetch(request)).then(resolve, reject);
      }),
    /** The `Authorization` header of a signed-in user. */
    authHeadersOf: (uid: string, claims?: object) => ({
      Authorization: `Bearer ${parts.signIn.idToken({uid, provider: 'custom', claims: {...claims}})}`,
    }),
  };
};

/** Throws outside of the request, because the app could catch and hide an error response. */
const failTest = (message: string) =>
  queueMicrotask(() => {
    throw new Error(message);
  });
