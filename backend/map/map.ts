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
  const {z, x, y} = tileId(c.req.param(), ZOOMS.most);
  return c.body(new Uint8Array(await vectorTile(z, x, y)), 200, {
    ...PBF,
    'Content-Encoding': 'gzip',
  });
});

map.get('/raster/:z/:x/:file{.+\\.png}', async (c) => {
  const {z, x, y} = tileId(c.req.param(), 19);
  return c.body(new Uint8Array(await rasterTile(z, x, y)), 200, {
    ...CACHED,
    'Content-Type': 'image/png',
  });
});

map.get('/fonts/:stack/:file{.+\\.pbf}', (c) => {
  const {stack, file} = c.req.param();
  // `stack` is a list of font names, the preferred one first.
  const font = stack.split(',').find(fontFamily);
  if (!font) return c.notFound();
  const [first, last] = file.slice(0, -'.pbf'.length).split('-').map(wholeNumber);
  if (first % 256 || first > 0xff00 || last !== first + 255) throw badRequest();
  return c.body(glyphs(font, first), 200, PBF);
});

const CACHED = {'Cache-Control': 'max-age=86400'};
const PBF = {...CACHED, 'Content-Type': 'application/x-protobuf'};

const tileId = (path: {z: string; x: string; file: string}, deepest: number) => {
  const [z, x, y] = [path.z, path.x, path.file.replace(/\.\w+$/, '')].map(wholeNumber);
  if (z > deepest || x >= 2 ** z || y >= 2 ** z) throw badRequest();
  return {z, x, y};
};

const wholeNumber = (text: string) => {
  if (!/^\d{1,6}$/.test(text)) throw badRequest();
  return Number(text);
};

const badRequest = () => new HTTPException(400, {message: 'There is no such tile or range.'});
