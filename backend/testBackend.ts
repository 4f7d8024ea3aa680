import {createBackend, type StartSettings} from './app';
import type {Backend} from './contract/backend';
import {createTraffic} from './faults';
import {createSignIn} from './signIn';
import {createState} from './state';

export type TestBackend = ReturnType<typeof createTestBackend>;

/**
 * The whole backend in this process, as nobody has used it yet. Generated clients reach it with
 * `client.setConfig({baseUrl: 'http://stand-in/services/search', fetch: backend.fetch})`, browsers
 * by `listen(backend.app.fetch)`. A complaint of it fails the test that is running.
 */
export const createTestBackend = ({
  os = 'android',
  complain = failTest,
}: Partial<StartSettings & Pick<Backend, 'complain'>> = {}) => {
  const state = createState();
  const parts = {state, signIn: createSignIn(state), traffic: createTraffic(), complain};
  const app = createBackend({os}, parts);
  return {
    ...parts,
    app,
    /** Rejects like the real one when the caller gives up. */
    fetch: (...call: Parameters<typeof fetch>) =>
      new Promise<Response>((resolve, reject) => {
        const request = new Request(...call);
        request.signal.addEventListener('abort', () => reject(request.signal.reason));
        Promise.resolve(app.fetch(request)).then(resolve, reject);
      }),
    /** The header of somebody who is signed in. */
    tokenOf: (uid: string, claims?: object) => ({
      Authorization: `Bearer ${parts.signIn.idToken({uid, provider: 'custom', claims: {...claims}})}`,
    }),
  };
};

/** Thrown where nobody can catch it: the app may well swallow the answer that tells of it. */
const failTest = (complaint: string) =>
  queueMicrotask(() => {
    throw new Error(complaint);
  });
