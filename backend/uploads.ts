import {randomUUID} from 'node:crypto';
import {createCanvas, loadImage, type Image} from '@napi-rs/canvas';
import {Hono} from 'hono';
import type {Environment} from './contract/backend';
import {refuse} from './contract/refuse';
import {wantedWidth} from './pictures/width';
import type {State} from './state';

/** The picture is base64 text, because the state is saved as JSON. */
interface Upload {
  userId: string;
  /** Absent until the picture has been uploaded. */
  content?: string;
}

const picturesIn = (state: State) => state.collection<Upload>('pictures');

/** Stores a picture and returns its path on this server. Refuses files that aren't pictures. */
export const savePicture = async (state: State, userId: string, base64: string) => {
  const id = randomUUID();
  picturesIn(state).set(id, {userId, content: await shrink(base64)});
  return pathOf(id);
};

/** Returns a path that accepts one picture by PUT, without a token, and shows it from then on. */
export const createUploadPath = (state: State, userId: string, id: string) => {
  picturesIn(state).set(id, {userId});
  return pathOf(id);
};

export const hasPicture = (state: State, id: string) => !!picturesIn(state).get(id)?.content;

export const deletePicture = (state: State, id: string) => picturesIn(state).delete(id);

const pathOf = (id: string) => `/pictures/uploads/${id}.jpg`;

const shrink = async (base64: string) => {
  const image = await decodePicture(base64);
  return (await resizePicture(image, Math.min(image.width, MAX_WIDTH))).toString('base64');
};

/** The largest width in pixels. Phones send photos of many megabytes. */
const MAX_WIDTH = 1200;

const FILE = '/:file{.+\\.jpg}';
const idOf = (file: string) => file.slice(0, -'.jpg'.length);

/** The pictures that users have sent. `?width=` makes them smaller. */
export const uploads = new Hono<Environment>();

uploads.get(FILE, async (c) => {
  const upload = picturesIn(c.var.backend.state).get(idOf(c.req.param('file')));
  if (!upload?.content) return c.notFound();
  const image = await decodePicture(upload.content);
  const picture = await resizePicture(image, wantedWidth(c, image.width));
  return c.body(new Uint8Array(picture), 200, {'Content-Type': 'image/jpeg'});
});

uploads.put(FILE, async (c) => {
  const id = idOf(c.req.param('file'));
  const pictures = picturesIn(c.var.backend.state);
  const content = await shrink(Buffer.from(await c.req.arrayBuffer()).toString('base64'));
  const upload = pictures.get(id);
  if (!upload || upload.content) refuse(403, 403, 'Nobody waits for a picture there');
  pictures.set(id, {...upload!, content});
  return c.body(null, 200);
});

const decodePicture = (base64: string): Promise<Image> =>
  loadImage(Buffer.from(base64, 'base64')).catch(() => refuse(400, 400, 'This is no picture'));

const resizePicture = (image: Image, width: number) => {
  const canvas = createCanvas(width, Math.round((width * image.height) / image.width));
  const context = canvas.getContext('2d');
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.encode('jpeg', 85);
};
