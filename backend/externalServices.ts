import {Hono} from 'hono';
import type {RecordedCallResponse} from '../src/platform/externalServices/recorder';
import type {Environment} from './contract/backend';

type Body = {at?: number; params?: unknown};

const ANSWERS: Record<string, RecordedCallResponse> = {
  'remoteConfig/fetchAndActivate': {
    flags: {
      minimalAppVersion: '1.0.0',
      showUpdateButton: 'true',
      supportedRouteIdsNew: '[4, 7, 9]',
    },
  },
};

/**
 * Mocks the services for analytics, crash reports and messaging. The app posts each call to
 * `/<service>/<call>`. Faults use the same name: the body of a fault can give the app other flags,
 * a push status or an in-app action.
 */
export const externalServices = new Hono<Environment>();

externalServices.post('/:service/:call{.+}', (c) => {
  const {service, call} = c.req.param();
  const name = `${service}/${call}`;
  return c.var.backend.traffic.handle(name, c.req, async () => Response.json(ANSWERS[name] ?? {}));
});

/** The received calls, in the order in which the app made them. `?service=` filters them. */
externalServices.get('/calls', (c) => {
  const calls = c.var.backend.traffic.requests().flatMap(({operation, receivedAt, body}) => {
    // Operations of a contract have no slash in their names, so they are left out.
    const [, service, call] = /^(.+?)\/(.+)$/.exec(operation) ?? [];
    // Clicks on links in e-mails are reported without a body.
    const {at = receivedAt, params} = (body ?? {}) as Body;
    return call ? [{service, call, at, params}] : [];
  });
  const wanted = c.req.query('service');
  return c.json(
    calls.filter(({service}) => !wanted || service === wanted).sort((a, b) => a.at - b.at),
  );
});
