import {readFile} from 'node:fs/promises';
import {join} from 'node:path';
import {createCanvas, loadImage} from '@napi-rs/canvas';
import {DRAWING_COUNT} from './paths';

export const LANDSCAPE_WIDTH = 1200;

/** A landscape as JPEG: one of the drawings, or a mirrored or closer view of it. */
export const drawLandscape = async (number: number, width: number) => {
  const view = Math.floor(number / DRAWING_COUNT);
  const drawing = await readFile(join(__dirname, 'landscapes', `${number % DRAWING_COUNT}.jpg`));
  if (view === 0 && width === LANDSCAPE_WIDTH) return drawing;

  const image = await loadImage(drawing);
  const canvas = createCanvas(width, Math.round((width * image.height) / image.width));
  const context = canvas.getContext('2d');
  context.imageSmoothingQuality = 'high';
  if (view % 2) {
    context.translate(width, 0);
    context.scale(-1, 1);
  }
  const {left, top, part} = view < 2 ? WHOLE : CLOSER;
  const {width: w, height: h} = image;
  context.drawImage(image, left * w, top * h, part * w, part * h, 0, 0, width, canvas.height);
  return canvas.encode('jpeg', 82);
};

const WHOLE = {left: 0, top: 0, part: 1};
/** The part in the closer view, with the motorhome near the middle and the tent to its right. */
const CLOSER = {left: 0.05, top: 0.15, part: 0.85};
