import {randomUUID} from 'node:crypto';
import {createCanvas, loadImage, type Image} from '@napi-rs/canvas';
import {Hono} from 'hono';
import type {Environment} from './contract/backend';
import {refuse} from './contract/refusal';
import {wantedWidth} from './pictures/width';
import type {State} from './state';

/** As base64 text: all that users change lies in one JSON file. */
interface Upload {
  userId: string;
  content: string;
}

const picturesIn = (state: State) => state.collection<Upload>('pictures');

/** Keeps a picture that a user sent, and gives its path at this server. Anything else is refused. */
export const keepPicture = async (state: State, userId: string, base64: string) => {
  const image = await read(base64);
  const id = randomUUID();
  const kept = await draw(image, Math.min(image.width, LARGEST));
  picturesIn(state).set(id, {userId, content: kept.toString('base64')});
  return `/pictures/uploads/${id}.jpg`;
};

/** Phones send photos of many megabytes. */
const LARGEST = 1200;

/** What users sent; `?width=` gives it smaller. */
export const uploads = new Hono<Environment>();

uploads.get('/:file{.+\\.jpg}', async (c) => {
  const id = c.req.param('file').slice(0, -'.jpg'.length);
  const upload = picturesIn(c.var.backend.state).get(id);
  if (!upload) return c.notFound();
  const image = await read(upload.content);
  const picture = await draw(image, wantedWidth(c, image.width));
  return c.body(new Uint8Array(picture), 200, {'Content-Type': 'image/jpeg'});
});

const read = (base64: string): Promise<Image> =>
  loadImage(Buffer.from(base64, 'base64')).catch(() => refuse(400, 400, 'This is no picture'));

const draw = (image: Image, width: number) => {
  const canvas = createCanvas(width, Math.round((width * image.height) / image.width));
  const context = canvas.getContext('2d');
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.encode('jpeg', 85);
};
