import {Hono} from 'hono';
import {cors} from 'hono/cors';
import {apiV1} from './apiV1/apiV1';
import {apiV2} from './apiV2/apiV2';
import {ContractViolation} from './contract/responseWriter';
import {bexora} from './bexora/bexora';
import type {Backend, Environment} from './contract/backend';
import {HttpError} from './contract/refuse';
import {directions} from './directions';
import {elastic} from './elastic/elastic';
import {emailValidation} from './emailValidation';
import {createTraffic, createTestEndpoints} from './faults';
import {journeysSearch} from './journeys/search';
import {map} from './map/map';
import {offline} from './offline/offline';
import {externalServices} from './externalServices';
import {createInventedAccounts} from './people/invented';
import {pictures} from './pictures/pictures';
import {signInProviders} from './signInProviders/signInProviders';
import {search} from './search/search';
import {createSignIn} from './signIn/signIn';
import {createState} from './state';
import {uploads} from './uploads';
import {website} from './website/website';

/** Set when the server starts. The web app reads them in `platform/device`. */
export interface StartSettings {
  os: 'android' | 'ios';
}

export const startSettings = ({PHONE}: NodeJS.ProcessEnv): StartSettings => ({
  os: PHONE === 'ios' ? 'ios' : 'android',
});

/** All services by path. The app looks for them there, unless its build settings say otherwise. */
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
  '/services/external': externalServices,
  '/services/sign-in-providers': signInProviders,
  '/services/search': search,
  '/services/search/journeys': journeysSearch,
  '/services/website': website,
  '/pictures/uploads': uploads,
};

/** All services that the app uses. Without `parts.state`, data is only kept in memory. */
export const createBackend = (settings: StartSettings, parts: Partial<Backend> = {}) => {
  const {state = createState(), traffic = createTraffic(), reportBug = console.error} = parts;
  const {signIn = createSignIn(state)} = parts;
  createInventedAccounts({state, signIn});

  const app = new Hono<Environment>();
  app.get('/start-settings.js', (c) =>
    c.body(`window.startSettings = ${JSON.stringify(settings)};`, 200, {
      'Content-Type': 'text/javascript',
      'Cache-Control': 'no-store',
    }),
  );
  app.onError((error, c) => {
    if (error instanceof HttpError) return error.toResponse();
    const place = `${c.req.method} ${c.req.path}`;
    reportBug(
      error instanceof ContractViolation ? error.message : `${place} failed: ${error.stack}`,
    );
    return new HttpError(500, 500, error.message).toResponse();
  });
  // Added before CORS, so that pages of other origins can't use it.
  app.route('/', createTestEndpoints(traffic));
  app.use(cors({origin: (origin) => origin, credentials: true}));
  app.use((c, next) => {
    c.set('backend', {state, signIn, traffic, reportBug});
    return next();
  });
  // Pictures aren't part of a contract, but tests can make them slow or missing, too.
  app.use('/pictures/*', async (c, next) => {
    c.res = await traffic.handle(
      c.req.method === 'PUT' ? 'uploads' : 'pictures',
      c.req,
      async () => {
        await next();
        return c.res;
      },
    );
  });
  for (const [path, service] of Object.entries(SERVICES)) app.route(path, service);
  // Otherwise, an unknown service path would return the app's HTML page, like any other path.
  app.all('/services/*', (c) => c.notFound());
  // The Firebase SDK expects its paths at the root.
  app.route('/', signIn.app);
  return app;
};
