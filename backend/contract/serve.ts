import {Hono} from 'hono';
import {faultTargets} from '../faults';
import type {Environment} from './backend';
import {createChecks} from './checks';
import {readDocument} from './document';
import type {AnyHandler, Handlers} from './handlers';
import {refuse} from './refuse';
import {createRequestReader} from './requestReader';
import {createResponseWriter} from './responseWriter';

/**
 * Serves the operations of an OpenAPI document. Requests are checked, and so are the responses of
 * `handlers`, which may only have fields that the document lists. Operations without a handler
 * respond with 501.
 *
 *     export const search = serve<typeof operations>('contract/search.yaml', handlers);
 */
export const serve = <Operations>(file: string, handlers: Handlers<Operations>) => {
  const {operations, schemas} = readDocument(file);
  const checkText = createChecks(schemas, {fromText: true});
  const checkBody = createChecks(schemas, {});
  const checkResponse = createChecks(schemas, {listedFieldsOnly: true});

  const app = new Hono<Environment>();
  for (const operation of operations) {
    const {id, method, path} = operation;
    faultTargets.add(id);
    const read = createRequestReader(operation, checkText, checkBody);
    const write = createResponseWriter(operation, checkResponse);
    const handle = (handlers as Record<string, AnyHandler | undefined>)[id] ?? notImplemented(id);
    app.on(method.toUpperCase(), path.replace(/{(\w+)}/g, ':$1'), (c) =>
      c.var.backend.traffic.handle(id, c.req, async () => write(await handle(await read(c)))),
    );
  }
  return app;
};

const notImplemented = (id: string) => () =>
  refuse(501, 501, `${id} has no handler in the call of "serve"`);
