import {execFileSync, spawn} from 'node:child_process';
import {once} from 'node:events';
import {percentile, type Measurement} from './measurement';

const REQUESTS = 1000;
const MAP = '/services/search/search/results/map';

/**
 * Compares the backend with a server that does nothing: the time to the first response, the time of
 * each map request, and the memory after all of them.
 */
export const measureBackend = async (): Promise<Measurement[]> => {
  const app = await start('app');
  const bare = await start('bare');
  const times = {app: [] as number[], bare: [] as number[]};
  for (let request = 0; request < REQUESTS; request++) {
    const response = await timeRequest(`${app.url}${MAP}?${region(request)}`);
    times.app.push(response.time);
    times.bare.push((await timeRequest(`${bare.url}/?bytes=${response.bytes}`)).time);
  }
  const memory = {app: app.end(), bare: bare.end()};
  return [
    {
      name: 'Start of the backend, to its first map',
      measured: app.startedAfter,
      allowed: 5000,
      baseline: bare.startedAfter,
      baselineIs: 'a server that does nothing',
      unit: 'ms',
    },
    {
      name: `Map region at zoom 8, 95th percentile of ${REQUESTS}`,
      measured: percentile(times.app, 95),
      allowed: 20,
      baseline: percentile(times.bare, 95),
      baselineIs: 'a response with as many empty bytes',
      unit: 'ms',
    },
    {
      name: 'Memory of the backend after that',
      measured: memory.app,
      baseline: memory.bare,
      baselineIs: 'a server that does nothing',
      unit: 'MB',
    },
  ];
};

const start = async (what: 'app' | 'bare') => {
  const begin = performance.now();
  const server = spawn(process.execPath, ['--import', 'tsx', 'bench/backendServer.ts', what], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const [line] = await once(server.stdout, 'data');
  const url = String(line).trim();
  await timeRequest(url + (what === 'app' ? `${MAP}?${region(0)}` : '/?bytes=1'));
  const startedAfter = performance.now() - begin;
  const end = () => {
    const kilobytes = execFileSync('ps', ['-o', 'rss=', '-p', `${server.pid}`], {encoding: 'utf8'});
    server.kill();
    return Number(kilobytes) / 1000;
  };
  return {url, startedAfter, end};
};

const timeRequest = async (url: string) => {
  const begin = performance.now();
  const response = await fetch(url);
  const {byteLength: bytes} = await response.arrayBuffer();
  if (!response.ok) throw new Error(`${url} responded with status ${response.status}`);
  return {time: performance.now() - begin, bytes};
};

/** The area that a phone shows at zoom 8, somewhere between Bordeaux and Berlin. */
const region = (request: number) => {
  const north = 45 + ((request * 7) % 80) / 10;
  const west = -1 + ((request * 13) % 130) / 10;
  return `topleft_lat=${north}&topleft_lon=${west}&bottomright_lat=${north - 1.4}&bottomright_lon=${west + 1.07}`;
};
