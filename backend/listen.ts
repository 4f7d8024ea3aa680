import {once} from 'node:events';
import type {AddressInfo} from 'node:net';
import {createAdaptorServer} from '@hono/node-server';

type Answer = Parameters<typeof createAdaptorServer>[0]['fetch'];

/** Serves on this machine only: the stand-in asks nobody for a password. Port 0 takes a free one. */
export const listen = async (answer: Answer, port = 0) => {
  const server = createAdaptorServer({fetch: answer});
  server.listen(port, '127.0.0.1');
  await once(server, 'listening');
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return {address, close: () => server.close()};
};
