import {Hono} from 'hono';
import {outside} from './outside';
import {createSignIn} from './signIn';

/** Chosen when the server starts; `platform/device` reads them in the page. */
export interface StartSettings {
  os: 'android' | 'ios';
}

export const startSettings = ({PHONE}: NodeJS.ProcessEnv): StartSettings => ({
  os: PHONE === 'ios' ? 'ios' : 'android',
});

/** Everything the app talks to, on one address. Each service is a file beside this one. */
export const createBackend = (settings: StartSettings) => {
  const backend = new Hono();
  backend.get('/start-settings.js', (c) =>
    c.body(`window.startSettings = ${JSON.stringify(settings)};`, 200, {
      'Content-Type': 'text/javascript',
      'Cache-Control': 'no-store',
    }),
  );
  backend.route('/services/outside', outside);
  // The sign-in kit insists on paths of its own, right at the root.
  backend.route('/', createSignIn().app);
  return backend;
};
