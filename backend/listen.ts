import {once} from 'node:events';
import type {AddressInfo} from 'node:net';
import {createAdaptorServer} from '@hono/node-server';

type RequestHandler = Parameters<typeof createAdaptorServer>[0]['fetch'];

/** Listens on this machine only, because the backend has no password. Port 0 picks a free port. */
export const listen = async (handleRequest: RequestHandler, port = 0) => {
  const server = createAdaptorServer({fetch: handleRequest});
  server.listen(port, '127.0.0.1');
  await once(server, 'listening');
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return {url, close: () => server.close()};
};
