import {gunzipSync} from 'node:zlib';
import {validateStyleMin, type StyleSpecification} from '@maplibre/maplibre-gl-style-spec';
import {createCanvas, loadImage} from '@napi-rs/canvas';
import {PbfReader} from 'pbf';
import {map} from './map';

const bytesOf = async (path: string) => {
  const response = await map.request(path);
  expect(response.status).toBe(200);
  return Buffer.from(await response.arrayBuffer());
};

it.each(['style', 'satellite'])(
  'serves a valid %s.json with URLs at the requested host',
  async (name) => {
    const response = await map.request(`http://10.0.2.2:8080/${name}.json?lang=fr`);
    const style: StyleSpecification = await response.json();
    expect(validateStyleMin(style)).toEqual([]);
    expect(style.glyphs).toBe('http://10.0.2.2:8080/fonts/{fontstack}/{range}.pbf');
    expect(style.sources.base).toMatchObject({
      tiles: ['http://10.0.2.2:8080/tiles/{z}/{x}/{y}.pbf'],
      attribution: '© OpenStreetMap contributors · Natural Earth · GeoNames',
    });
    expect(JSON.stringify(style.layers)).toContain('Allemagne');
    // The background is visible until tiles are loaded, and must not look like open sea.
    const colors = new Map(style.layers.map(({id, paint = {}}) => [id, Object.values(paint)[0]]));
    expect(colors.get('ground')).toBe(colors.get('land'));
  },
);

it('serves vector tiles with every layer of the style', async () => {
  const layers: Record<string, string[]> = {};
  new PbfReader(gunzipSync(await bytesOf('/tiles/8/134/89.pbf'))).readFields((_, all, pbf) => {
    const {name, texts} = pbf.readMessage(readLayer, {name: '', texts: []});
    all[name] = texts;
  }, layers);
  expect(Object.keys(layers).sort()).toEqual(
    ['border', 'lake', 'land', 'place', 'river', 'road', 'sea', 'town', 'wood'].sort(),
  );
  expect(layers.place).toContain('Friedrichshafen');
});

/** The name of a layer, and the texts that its features have as properties. */
const readLayer = (field: number, layer: {name: string; texts: string[]}, pbf: PbfReader) => {
  if (field === 1) layer.name = pbf.readString();
  if (field !== 4) return;
  pbf.readMessage(
    (type, texts, value) => type === 1 && texts.push(value.readString()),
    layer.texts,
  );
};

it('draws raster tiles in the colours of the style', async () => {
  const image = await loadImage(await bytesOf('/raster/10/537/358.png'));
  const context = createCanvas(256, 256).getContext('2d');
  context.drawImage(image, 0, 0);
  const colors = new Set<string>();
  const {data} = context.getImageData(0, 0, 256, 256);
  for (let n = 0; n < data.length; n += 4) {
    colors.add(data.subarray(n, n + 3).reduce((hex, part) => hex + part.toString(16), '#'));
  }
  expect([...colors]).toEqual(expect.arrayContaining(['#bfe0e8', '#f7f5ef', '#dcebcf']));
});

it('serves the glyphs of the first known font', async () => {
  const stack = encodeURIComponent('Nobody,Radio Canada Big Medium');
  const glyphs = await bytesOf(`/fonts/${stack}/0-255.pbf`);
  const codes: number[] = [];
  const readGlyph = (field: number, found: number[], pbf: PbfReader) =>
    field === 1 && found.push(pbf.readVarint());
  new PbfReader(glyphs).readFields((_, all, stackPbf) => {
    stackPbf.readMessage(
      (field, found, pbf) => field === 3 && pbf.readMessage(readGlyph, found),
      all,
    );
  }, codes);
  expect(codes).toEqual(expect.arrayContaining([LETTER_A, SHARP_S, E_ACUTE]));
});
const [LETTER_A, SHARP_S, E_ACUTE] = [0x41, 0xdf, 0xe9];

it.each([
  [404, '/nothing'],
  [404, '/fonts/Nobody/0-255.pbf'],
  [404, '/fonts/toString/0-255.pbf'],
  [404, '/tiles/8/134/89.png'],
  [400, '/fonts/Radio%20Canada%20Big%20Medium/1-256.pbf'],
  [400, '/fonts/Radio%20Canada%20Big%20Medium/0.pbf'],
  [400, '/tiles/8/256/89.pbf'],
  [400, '/tiles/15/1/1.pbf'],
  [400, '/tiles/8/-1/89.pbf'],
  [400, '/raster/8/1.5/89.png'],
])('responds with %s to %s', async (status, path) => {
  expect((await map.request(path)).status).toBe(status);
});
