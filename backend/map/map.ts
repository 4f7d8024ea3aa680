import {Hono} from 'hono';
import {HTTPException} from 'hono/http-exception';
import {locales} from '../world/model';
import {fontFamily, glyphs} from './glyphs';
import {rasterTile} from './rasterTile';
import {createSatelliteStyle} from './satelliteStyle';
import {createStyle} from './style';
import {vectorTile, ZOOMS} from './vectorTile';

/** The base map: its style, tiles and fonts. `?lang=` is the language of the country names. */
export const map = new Hono();

for (const [file, create] of Object.entries({
  'style.json': createStyle,
  'satellite.json': createSatelliteStyle,
})) {
  map.get(`/${file}`, (c) => {
    const base = new URL('.', c.req.url).href.slice(0, -1);
    const language = locales.find((locale) => locale === c.req.query('lang'));
    return c.json(create(base, language), 200, {'Cache-Control': 'no-cache'});
  });
}

map.get('/tiles/:z/:x/:file{.+\\.pbf}', async (c) => {
  const {z, x, y} = parseTileId(c.req.param(), ZOOMS.max);
  return c.body(new Uint8Array(await vectorTile(z, x, y)), 200, {
    ...PBF_HEADERS,
    'Content-Encoding': 'gzip',
  });
});

map.get('/raster/:z/:x/:file{.+\\.png}', async (c) => {
  const {z, x, y} = parseTileId(c.req.param(), 19);
  return c.body(new Uint8Array(await rasterTile(z, x, y)), 200, {
    ...CACHE_HEADERS,
    'Content-Type': 'image/png',
  });
});

map.get('/fonts/:stack/:file{.+\\.pbf}', (c) => {
  const {stack, file} = c.req.param();
  // `stack` is a list of font names, the preferred one first.
  const font = stack.split(',').find(fontFamily);
  if (!font) return c.notFound();
  const [first, last] = file.slice(0, -'.pbf'.length).split('-').map(parseWholeNumber);
  if (first % 256 || first > 0xff00 || last !== first + 255) throw badRequest();
  return c.body(glyphs(font, first), 200, PBF_HEADERS);
});

const CACHE_HEADERS = {'Cache-Control': 'max-age=86400'};
const PBF_HEADERS = {...CACHE_HEADERS, 'Content-Type': 'application/x-protobuf'};

const parseTileId = (path: {z: string; x: string; file: string}, maxZoom: number) => {
  const [z, x, y] = [path.z, path.x, path.file.replace(/\.\w+$/, '')].map(parseWholeNumber);
  if (z > maxZoom || x >= 2 ** z || y >= 2 ** z) throw badRequest();
  return {z, x, y};
};

const parseWholeNumber = (text: string) => {
  if (!/^\d{1,6}$/.test(text)) throw badRequest();
  return Number(text);
};

const badRequest = () => new HTTPException(400, {message: 'There is no such tile or range.'});
