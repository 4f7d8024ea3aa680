import {builtApp} from '../backend/builtApp';
import {createBackend, startSettings} from '../backend/createBackend';
import {listen} from '../backend/listen';
import {openSavedState} from '../backend/state';
import {buildWebApp, WEB_APP} from './build';

const port = Number(process.env.PORT ?? 8080);

const start = async () => {
  // Opens the port before the build, so that a taken port is reported at once.
  let handleRequest: Parameters<typeof listen>[0] = stillBuilding;
  const {url} = await listen((request, env) => handleRequest(request, env), port);
  await buildWebApp();
  const backend = createBackend(startSettings(process.env), {state: openSavedState(process.env)});
  handleRequest = backend.route('/', builtApp(WEB_APP)).fetch;
  console.log(`Tarvio is ready: ${url}`);
};

const stillBuilding = () =>
  new Response('Tarvio is being built.', {status: 503, headers: {Refresh: '2'}});

// By default, a signal ends the process without an `exit` event, and unsaved data would be lost.
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit());

start().catch((error: NodeJS.ErrnoException) => {
  const taken = `Port ${port} is taken. Choose another: PORT=${port + 1} script/start`;
  console.error(error.code === 'EADDRINUSE' ? taken : error.message);
  process.exit(1);
});
