import {Hono} from 'hono';
import {cors} from 'hono/cors';
import {apiV1} from './apiV1/apiV1';
import {apiV2} from './apiV2/apiV2';
import {Breach} from './contract/answer';
import {bexora} from './bexora/bexora';
import type {Backend, Environment} from './contract/backend';
import {Refusal} from './contract/refusal';
import {directions} from './directions';
import {elastic} from './elastic/elastic';
import {emailValidation} from './emailValidation';
import {createTraffic, trafficControl} from './faults';
import {journeysSearch} from './journeys/search';
import {map} from './map/map';
import {offline} from './offline/offline';
import {outside} from './outside';
import {moveIn} from './people/invented';
import {pictures} from './pictures/pictures';
import {providers} from './providers/providers';
import {search} from './search/search';
import {createSignIn} from './signIn';
import {createState} from './state';
import {uploads} from './uploads';
import {website} from './website/website';

/** Chosen when the server starts; `platform/device` reads them in the page. */
export interface StartSettings {
  os: 'android' | 'ios';
}

export const startSettings = ({PHONE}: NodeJS.ProcessEnv): StartSettings => ({
  os: PHONE === 'ios' ? 'ios' : 'android',
});

/** Each service by its address, where the app looks for it unless its build settings name another. */
const SERVICES: Record<string, Hono<any>> = {
  '/map': map,
  '/pictures': pictures,
  '/services/api-v1': apiV1,
  '/services/api-v2': apiV2,
  '/services/bexora': bexora,
  '/services/directions': directions,
  '/services/elastic': elastic,
  '/services/email-validation': emailValidation,
  '/services/offline': offline,
  '/services/outside': outside,
  '/services/providers': providers,
  '/services/search': search,
  '/services/search/journeys': journeysSearch,
  '/services/website': website,
  '/pictures/uploads': uploads,
};

/** Everything the app talks to, on one address. What is missing in `parts` starts empty and ends with the process. */
export const createBackend = (settings: StartSettings, parts: Partial<Backend> = {}) => {
  const {state = createState(), traffic = createTraffic(), complain = console.error} = parts;
  const {signIn = createSignIn(state)} = parts;
  moveIn({state, signIn});

  const app = new Hono<Environment>();
  app.get('/start-settings.js', (c) =>
    c.body(`window.startSettings = ${JSON.stringify(settings)};`, 200, {
      'Content-Type': 'text/javascript',
      'Cache-Control': 'no-store',
    }),
  );
  app.onError((error, c) => {
    if (error instanceof Refusal) return error.toResponse();
    const place = `${c.req.method} ${c.req.path}`;
    complain(error instanceof Breach ? error.message : `${place} failed: ${error.stack}`);
    return new Refusal(500, 500, error.message).toResponse();
  });
  // Before CORS: pages from elsewhere have no business here.
  app.route('/', trafficControl(traffic));
  app.use(cors({origin: (origin) => origin, credentials: true}));
  app.use((c, next) => {
    c.set('backend', {state, signIn, traffic, complain});
    return next();
  });
  // No contract lists them, but they too can be slow or missing.
  app.use('/pictures/*', async (c, next) => {
    c.res = await traffic.pass(c.req.method === 'PUT' ? 'uploads' : 'pictures', c.req, async () => {
      await next();
      return c.res;
    });
  });
  for (const [path, service] of Object.entries(SERVICES)) app.route(path, service);
  // Else the app's own page would answer, which stands behind all addresses that are left.
  app.all('/services/*', (c) => c.notFound());
  // The sign-in kit insists on paths of its own, right at the root.
  app.route('/', signIn.app);
  return app;
};
