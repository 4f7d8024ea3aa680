import {crc32, deflateSync} from 'node:zlib';
import {createCanvas, loadImage} from '@napi-rs/canvas';

/** Reduces a PNG to 256 colours. That is enough for flat drawings, and halves the file size. */
export const encodeWithPalette = async (png: Buffer) => {
  const image = await loadImage(png);
  const {width, height} = image;
  const context = createCanvas(width, height).getContext('2d');
  context.drawImage(image, 0, 0);
  const pixels = new Uint32Array(context.getImageData(0, 0, width, height).data.buffer);

  const {palette, indexOf} = choosePalette(pixels);
  const rows = Buffer.alloc((width + 1) * height);
  pixels.forEach((colour, place) => {
    rows[place + Math.floor(place / width) + 1] = indexOf.get(colour)!;
  });
  const size = Buffer.alloc(13);
  size.writeUInt32BE(width, 0);
  size.writeUInt32BE(height, 4);
  size.set([8, BY_PALETTE], 8);
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', size),
    chunk('PLTE', Buffer.from(palette.flatMap(channelsOf))),
    chunk('IDAT', deflateSync(rows, {level: 9})),
    chunk('IEND', Buffer.alloc(0)),
  ]);
};

const SIGNATURE = Buffer.from('\x89PNG\r\n\x1a\n', 'latin1');
const BY_PALETTE = 3;

const chunk = (type: string, data: Buffer) => {
  const body = Buffer.concat([Buffer.from(type), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
};

/** The most frequent colours, without those that hardly differ from a more frequent one. */
const choosePalette = (pixels: Uint32Array) => {
  const counts = new Map<number, number>();
  for (const colour of pixels) counts.set(colour, (counts.get(colour) ?? 0) + 1);
  const colours = [...counts.keys()].sort((a, b) => counts.get(b)! - counts.get(a)!);

  const palette: number[] = [];
  for (const colour of colours) {
    if (palette.length === 256) break;
    if (palette.every((chosen) => distance(chosen, colour) > MIN_COLOUR_DISTANCE))
      palette.push(colour);
  }
  const nearest = (colour: number) => {
    const distances = palette.map((chosen) => distance(chosen, colour));
    return distances.indexOf(Math.min(...distances));
  };
  return {palette, indexOf: new Map(colours.map((colour) => [colour, nearest(colour)]))};
};

const MIN_COLOUR_DISTANCE = 5;

const distance = (a: number, b: number) => {
  const other = channelsOf(b);
  return channelsOf(a).reduce((sum, channel, index) => sum + (channel - other[index]) ** 2, 0);
};

const channelsOf = (colour: number) => [colour & 255, (colour >> 8) & 255, (colour >> 16) & 255];
