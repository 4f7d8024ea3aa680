import {Hono} from 'hono';
import type {Answer} from '../src/platform/outside/recorder';

type Call = {service: string; call: string; at: number; params?: unknown};
type Reply = {status?: number; delayMs?: number; answer?: Answer};

const defaults: Record<string, Reply> = {
  'remoteConfig/fetchAndActivate': {
    answer: {flags: {minimalAppVersion: '1.0.0', showUpdateButton: 'true'}},
  },
};

let calls: Call[] = [];
let replies = {...defaults};

/**
 * Stands in for the services that measure, report and message. The app posts each call to
 * `/<service>/<call>`. For tests, and for nobody beyond this machine:
 *
 * - `GET /calls?service=` gives what came, in the order in which the app made it
 * - `DELETE /calls` forgets it, and all replies that were set
 * - `PUT /replies/<service>/<call>` sets `{status, delayMs, answer}` of a call: lets it fail, lets it
 *   wait, or gives it flags, a push status or an in-app action
 */
export const outside = new Hono();

outside.post('/:service/:call{.+}', async (c) => {
  const {service, call} = c.req.param();
  // Links in e-mails are reported without a body.
  const {at = Date.now(), params} = await c.req
    .json<Partial<Call>>()
    .catch(() => ({}) as Partial<Call>);
  calls.push({service, call, at, params});
  const {status = 200, delayMs = 0, answer = {}} = replies[`${service}/${call}`] ?? {};
  await new Promise((resolve) => setTimeout(resolve, delayMs));
  return Response.json(answer, {status});
});

outside.get('/calls', (c) => {
  const service = c.req.query('service');
  const wanted = calls.filter((call) => !service || call.service === service);
  return c.json(wanted.sort((a, b) => a.at - b.at));
});

outside.delete('/calls', (c) => {
  calls = [];
  replies = {...defaults};
  return c.body(null, 204);
});

outside.put('/replies/:service/:call', async (c) => {
  const {service, call} = c.req.param();
  replies[`${service}/${call}`] = await c.req.json<Reply>();
  return c.body(null, 204);
});
