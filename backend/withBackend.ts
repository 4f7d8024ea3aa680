import type {IncomingMessage, ServerResponse} from 'node:http';
import {getRequestListener} from '@hono/node-server';
import {RESPONSE_ALREADY_SENT} from '@hono/node-server/utils/response';
import {Hono} from 'hono';
import {createBackend, startSettings} from './app';
import {openSavedState} from './state';

type Middleware = (request: IncomingMessage, response: ServerResponse, next: () => void) => void;

/**
 * Lets the backend handle requests first. Requests for paths that it doesn't know go to `server`.
 */
export const withBackend = (server: Middleware): Middleware => {
  const backend = new Hono<{Bindings: {forwardToServer: () => void}}>();
  backend.route(
    '/',
    createBackend(startSettings(process.env), {state: openSavedState(process.env)}),
  );
  backend.notFound((c) => {
    c.env.forwardToServer();
    return RESPONSE_ALREADY_SENT;
  });
  return (request, response, next) => {
    const forwardToServer = () => server(request, response, next);
    const listener = getRequestListener(
      (webRequest) => backend.fetch(webRequest, {forwardToServer}),
      {
        overrideGlobalObjects: false,
      },
    );
    void listener(request, response);
  };
};
