import {Hono} from 'hono';
import {createWriter} from './contract/answer';
import type {Environment} from './contract/backend';
import {createChecks} from './contract/checks';
import {readDocument} from './contract/document';
import type {AnyHandler, Handlers} from './contract/handlers';
import {createReader} from './contract/question';
import {refuse} from './contract/refusal';
import {operations as knownToFaults} from './faults';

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
  const checkAnswer = createChecks(schemas, {listedFieldsOnly: true});

  const app = new Hono<Environment>();
  for (const operation of operations) {
    const {id, method, path} = operation;
    knownToFaults.add(id);
    const read = createReader(operation, checkText, checkBody);
    const write = createWriter(operation, checkAnswer);
    const handle = (handlers as Record<string, AnyHandler | undefined>)[id] ?? notBuilt(id);
    app.on(method.toUpperCase(), path.replace(/{(\w+)}/g, ':$1'), (c) =>
      c.var.backend.traffic.pass(id, c.req, async () => write(await handle(await read(c)))),
    );
  }
  return app;
};

const notBuilt = (id: string) => () => refuse(501, 501, `Nobody answers ${id} yet`);
