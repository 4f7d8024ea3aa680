import {Hono, type HonoRequest} from 'hono';
import {createChecks} from './contract/checks';

/** What goes wrong when an operation is called. */
export interface Fault {
  delayMs?: number;
  /** The response waits for this promise. Only tests in the same process can set it. */
  until?: Promise<void>;
  /** The status of a response that replaces the operation's own. 200 if only `body` is given. */
  status?: number;
  /** Text is sent unchanged, anything else as JSON. */
  body?: unknown;
  /** The connection breaks in the middle of the response. */
  isCutOff?: boolean;
  /** How many calls the fault affects. Without this, all calls until the fault is removed. */
  times?: number;
}

/** A request from the app. */
export interface LoggedRequest {
  operation: string;
  receivedAt: number;
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: unknown;
}

/** Faults can also be set for these, although they aren't operations of a contract. */
export const faultTargets = new Set(['pictures', 'uploads']);
export const isFaultTarget = (name: string) => faultTargets.has(name) || name.includes('/');

export type Traffic = ReturnType<typeof createTraffic>;

/** Logs all requests by operation, and applies the faults that were set. */
export const createTraffic = () => {
  const faults = new Map<string, Fault>();
  const requests: LoggedRequest[] = [];

  const takeFault = (operation: string): Fault => {
    const fault = faults.get(operation);
    if (fault?.times === 1) faults.delete(operation);
    else if (fault?.times) faults.set(operation, {...fault, times: fault.times - 1});
    return fault ?? {};
  };

  return {
    setFault: (operation: string, fault: Fault) => void faults.set(operation, fault),
    /** Holds back the next response of an operation until the returned function is called. */
    holdBack: (operation: string, fault: Fault = {}) => {
      let release = () => {};
      const until = new Promise<void>((resolve) => (release = resolve));
      faults.set(operation, {...fault, until, times: 1});
      return release;
    },
    clearFault: (operation: string) => void faults.delete(operation),
    /** The latest requests, the oldest first. */
    requests: (operation?: string) =>
      requests.filter((sent) => !operation || sent.operation === operation),

    async handle(operation: string, request: HonoRequest, respond: () => Promise<Response>) {
      requests.push(await toLoggedRequest(operation, request));
      if (requests.length > MAX_LOGGED_REQUESTS) requests.shift();

      const fault = takeFault(operation);
      if (fault.delayMs) await wait(fault.delayMs);
      if (fault.until) await fault.until;
      const response =
        'status' in fault || 'body' in fault ? createFaultResponse(fault) : await respond();
      return fault.isCutOff ? cutOff(response) : response;
    },
  };
};

/**
 * Endpoints for tests, and for trying out what the app does when a service fails:
 *
 * - `PUT /test/operations/getV1Me` with a `Fault` sets a fault for an operation, `DELETE` removes it
 * - `GET /test/requests?operation=getV1Me` returns the app's requests, including headers
 */
export const createTestEndpoints = (traffic: Traffic) => {
  const app = new Hono();
  app.put('/test/operations/:operation{.+}', async (c) => {
    const operation = c.req.param('operation');
    if (!isFaultTarget(operation)) return c.text(`There is no operation ${operation}\n`, 404);
    const fault = await c.req.json<Fault>().catch(() => undefined);
    const problems = checkFault(fault);
    if (!fault || problems.length) return c.text(`${problems.join('\n')}\n`, 400);
    traffic.setFault(operation, fault);
    return c.body(null, 204);
  });
  app.delete('/test/operations/:operation{.+}', (c) => {
    traffic.clearFault(c.req.param('operation'));
    return c.body(null, 204);
  });
  app.get('/test/requests', (c) => c.json(traffic.requests(c.req.query('operation'))));
  return app;
};

const MAX_LOGGED_REQUESTS = 1000;

const checkFault = createChecks(
  {},
  {listedFieldsOnly: true},
)({
  type: 'object',
  properties: {
    delayMs: {type: 'number', minimum: 0},
    status: {type: 'integer', minimum: 200, maximum: 599},
    body: {},
    isCutOff: {type: 'boolean'},
    times: {type: 'integer', minimum: 1},
  },
});

const toLoggedRequest = async (operation: string, request: HonoRequest): Promise<LoggedRequest> => {
  const {method, url} = request;
  const receivedAt = Date.now();
  // Reads bytes, not text: Hono caches the body, and text would damage uploaded pictures.
  const text = new TextDecoder().decode(await request.arrayBuffer());
  const body = text ? parseBody(text) : undefined;
  return {operation, receivedAt, method, url, headers: request.header(), body};
};

const parseBody = (text: string): unknown => {
  try {
    return JSON.parse(text, (_, value: unknown) => shorten(value));
  } catch {
    return shorten(text);
  }
};

/** Photos are sent as text of many megabytes. */
const shorten = (value: unknown) =>
  typeof value === 'string' && value.length > MAX_TEXT_LENGTH
    ? `${value.slice(0, MAX_TEXT_LENGTH)}…`
    : value;
const MAX_TEXT_LENGTH = 10_000;

/** Doesn't keep the process alive: the client may have given up long ago. */
const wait = (ms: number) =>
  new Promise((resolve) => {
    setTimeout(resolve, ms).unref();
  });

const createFaultResponse = ({status = 200, body}: Fault) => {
  if (body === undefined) return new Response(null, {status});
  return typeof body === 'string'
    ? new Response(body, {status, headers: {'Content-Type': 'text/html'}})
    : Response.json(body, {status});
};

const cutOff = async (response: Response) => {
  const whole = new Uint8Array(await response.arrayBuffer());
  const half = whole.slice(0, whole.length / 2);
  const error = new Error('A fault has closed the connection');
  error.stack = undefined; // The server would log it.
  const body = new ReadableStream({
    start: (controller) => {
      if (half.length) controller.enqueue(half);
    },
    pull: async (controller) => {
      // Waits until the first half is sent. Before that, the server would respond with status 500.
      await wait(20);
      controller.error(error);
    },
  });
  // Only a response with a body can break off. Some statuses forbid a body, so they are replaced.
  const status = response.body ? response.status : 200;
  return new Response(body, {status, headers: response.headers});
};
