import {loadImage} from '@napi-rs/canvas';
import {facePath, landscapePath, LANDSCAPE_COUNT, VIDEO_PATH} from './paths';
import {pictures} from './pictures';

const request = (path: string) => pictures.request(path.replace('/pictures', ''));
const bytesOf = async (path: string) => Buffer.from(await (await request(path)).arrayBuffer());

it.each([
  ['a landscape', landscapePath(3), 1200, 800],
  ['a landscape made smaller', `${landscapePath(3)}?width=300`, 300, 200],
  ['a closer view', `${landscapePath(LANDSCAPE_COUNT - 1)}?width=300`, 300, 200],
  ['a landscape, never enlarged', `${landscapePath(3)}?width=5000`, 1200, 800],
  ['a face', `${facePath('Zoë / Müller', 'woman')}?width=96`, 96, 96],
])('draws %s', async (_, path, width, height) => {
  expect(await loadImage(await bytesOf(path))).toMatchObject({width, height});
});

it('draws the same face for the same name, and different faces for different names', async () => {
  const [anna, sameFace, ben] = await Promise.all(
    ['Anna', 'Anna', 'Ben'].map((name) => bytesOf(facePath(name, 'woman'))),
  );
  expect(anna.equals(sameFace)).toBe(true);
  expect(anna.equals(ben)).toBe(false);
});

it('serves the requested part of the video, because video players request parts', async () => {
  const response = await pictures.request(VIDEO_PATH.replace('/pictures', ''), {
    headers: {Range: 'bytes=4-7'},
  });
  expect(response.status).toBe(206);
  expect(await response.text()).toBe('ftyp');
});

it.each([
  [404, `/landscapes/${LANDSCAPE_COUNT}.jpg`],
  [404, '/faces/robot/Anna.png'],
  [400, '/landscapes/1.jpg?width=0'],
  [400, '/landscapes/1.jpg?width=-20'],
  [400, '/faces/man/Ben.png?width=wide'],
])('responds with %s to %s', async (status, path) => {
  expect((await request(path)).status).toBe(status);
});
