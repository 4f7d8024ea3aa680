import {once} from 'node:events';
import {createServer, type RequestListener} from 'node:http';
import type {AddressInfo} from 'node:net';

const json = {'Content-Type': 'application/json'};

/** How the service, or the network on the way to it, can respond to a request. */
export const behaviours = {
  fine: (_, response) => response.writeHead(200, json).end('{"fine":true}'),
  missing: (_, response) => response.writeHead(404, json).end('{"errors":[{"code":7}]}'),
  broken: (_, response) => response.writeHead(500).end('<h1>Sorry</h1>'),
  webPage: (_, response) =>
    response.writeHead(200, {'Content-Type': 'text/html'}).end('<h1>Welcome to our hotel</h1>'),
  text: (_, response) => response.writeHead(200, {'Content-Type': 'text/plain'}).end('eyJhbG.e30.'),
  cut: (_, response) => {
    response.writeHead(200, {...json, 'Content-Length': 100}).write('{"half":');
    setImmediate(() => response.destroy());
  },
  /** How Android reports a response that breaks off before its body. */
  empty: (_, response) => {
    response.writeHead(200, json).flushHeaders();
    response.end();
  },
  refused: (_, response) => response.destroy(),
  silent: () => {},
} satisfies Record<string, RequestListener>;

/** A real server for tests, which remembers the last request. */
export const startFakeService = async () => {
  const server = createServer((request, response) => {
    service.lastRequest = {url: request.url ?? '', headers: request.headers};
    behaviours[service.behaviour](request, response);
  });
  server.listen(0, '127.0.0.1');
  await once(server, 'listening');
  const {port} = server.address() as AddressInfo;
  const service = {
    behaviour: 'fine' as keyof typeof behaviours,
    url: `http://127.0.0.1:${port}`,
    /** The same server under a host name that the app doesn't know as its own service. */
    otherHostUrl: `http://localhost:${port}`,
    lastRequest: {url: '', headers: {} as Record<string, unknown>},
    close: () => {
      server.closeAllConnections();
      server.close();
    },
  };
  return service;
};
