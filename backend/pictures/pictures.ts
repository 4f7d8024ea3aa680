import {join} from 'node:path';
import {serveStatic} from '@hono/node-server/serve-static';
import {Hono, type Context} from 'hono';
import {memoize} from '../memoize';
import {drawFace, FACE_SIZE} from './faces';
import {drawLandscape, LANDSCAPE_WIDTH} from './landscapes';
import {LANDSCAPE_COUNT, type Looks} from './paths';
import {drawRoute, ROUTE_WIDTH} from './routes';
import {wantedWidth} from './width';

const POINT = '-?\\d{1,2}\\.\\d{3},-?\\d{1,3}\\.\\d{3}';

/** Landscapes, faces and routes. `?width=` makes them smaller, but never enlarges them. */
export const pictures = new Hono();

pictures.get('/landscapes/:file{[0-9]+\\.jpg}', async (c) => {
  const number = parseInt(c.req.param('file'), 10);
  if (number >= LANDSCAPE_COUNT) return c.notFound();
  return picture(c, 'image/jpeg', await landscape(number, wantedWidth(c, LANDSCAPE_WIDTH)));
});

pictures.get('/faces/:looks{woman|man}/:file{.+\\.png}', async (c) => {
  const {looks, file} = c.req.param();
  const name = file.slice(0, -'.png'.length);
  return picture(c, 'image/png', await face(looks as Looks, name, wantedWidth(c, FACE_SIZE)));
});

pictures.get(`/routes/:file{${POINT}(;${POINT})*\\.png}`, async (c) => {
  const stops = c.req.param('file').slice(0, -'.png'.length);
  return picture(c, 'image/png', await route(stops, wantedWidth(c, ROUTE_WIDTH)));
});

// Served as a static file, because video players request it in parts.
pictures.get('/arrival.mp4', serveStatic({path: join(__dirname, 'arrival.mp4')}));

const landscape = memoize(400, drawLandscape);
const face = memoize(1000, drawFace);

const route = memoize(400, (stops: string, width: number) => {
  const points = stops.split(';').map((stop) => {
    const [lat, lon] = stop.split(',').map(Number);
    return {lat, lon};
  });
  return drawRoute(points, width);
});

const picture = (c: Context, type: string, bytes: Uint8Array) =>
  c.body(new Uint8Array(bytes), 200, {'Content-Type': type, 'Cache-Control': 'max-age=604800'});
