import {readdirSync, watch} from 'node:fs';
import type {IncomingMessage, ServerResponse} from 'node:http';
import {getRequestListener} from '@hono/node-server';
import {RESPONSE_ALREADY_SENT} from '@hono/node-server/utils/response';
import {Hono} from 'hono';
import {require as loadModule} from 'tsx/cjs/api';
import {openSavedState} from './state';

type Middleware = (request: IncomingMessage, response: ServerResponse, next: () => void) => void;

/**
 * Lets the backend handle requests first. Requests for paths that it doesn't know go to `server`.
 * After a change of `backend/` or `contract/`, the next request starts a new backend with the same
 * data.
 */
export const withBackend = (server: Middleware): Middleware => {
  const state = openSavedState(process.env);
  let backend: ReturnType<typeof start> | undefined;
  const start = () => {
    onNextChange(() => (backend = undefined));
    const {createBackend, startSettings} = loadApp();
    const app = new Hono<{Bindings: {forwardToServer: () => void}}>();
    app.route('/', createBackend(startSettings(process.env), {state}));
    app.notFound((c) => {
      c.env.forwardToServer();
      return RESPONSE_ALREADY_SENT;
    });
    return app;
  };
  return (request, response, next) => {
    const {fetch} = (backend ??= start());
    const forwardToServer = () => server(request, response, next);
    const listener = getRequestListener((webRequest) => fetch(webRequest, {forwardToServer}), {
      overrideGlobalObjects: false,
    });
    void listener(request, response);
  };
};

/**
 * Watches each folder separately: on Linux, Node's recursive watching stops for files that an editor
 * replaces.
 */
const onNextChange = (callback: () => void) => {
  const files = ['backend', 'contract'].flatMap((root) =>
    readdirSync(root, {recursive: true, withFileTypes: true}),
  );
  const folders = new Set(files.map(({parentPath}) => parentPath));
  const watchers = [...folders].map((folder) =>
    watch(folder, () => {
      watchers.forEach((watcher) => watcher.close());
      callback();
    }),
  );
};

/** Loads the latest code of the backend, not the modules that Node has cached. */
const loadApp = () => {
  const {cache} = loadModule;
  for (const [file, module] of Object.entries(cache)) {
    if (file.startsWith(__dirname)) delete cache[file];
    // These references would keep every old backend in memory, with 100 MB each.
    Object.assign(module?.parent ?? {}, {children: []});
    Object.assign(module!, {parent: undefined});
  }
  return loadModule('./createBackend.ts', __filename) as typeof import('./createBackend');
};
