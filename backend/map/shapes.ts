import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import type {Position} from 'geojson';
import {PbfReader} from 'pbf';
import type {Box} from './geometry';

export const readData = (file: string) => readFileSync(join(__dirname, 'data', file));

/** An area with its holes, or a line. */
export interface Shape {
  /** For lakes the area in hectares, for rivers the width. */
  size: number;
  box: Box;
  /** Decoded at every call, because all points together would need too much memory. */
  rings: () => Position[][];
}

/** Reads shapes as data/README.md describes them. */
export const readShapes = (file: string) =>
  new PbfReader(readData(file)).readFields((_, shapes: Shape[], pbf) => {
    const {size, box, packed} = pbf.readMessage(readField, {size: 0, box: [], packed: []});
    const [west, north, width, height] = box.map((number) => number / UNITS);
    shapes.push({
      size,
      box: {west, north, east: west + width, south: north + height},
      rings: () => packed.map(unpack),
    });
  }, []);

interface Message {
  size: number;
  box: number[];
  packed: Uint8Array[];
}

const readField = (field: number, message: Message, pbf: PbfReader) => {
  if (field === 1) message.size = pbf.readVarint();
  if (field === 2) pbf.readPackedVarint(message.box);
  if (field === 3) message.packed.push(pbf.readBytes());
};

const UNITS = 2 ** 24;

/** Each point is stored as its difference from the one before. */
const unpack = (packed: Uint8Array) => {
  const pbf = new PbfReader(packed);
  const ring: Position[] = [];
  let x = 0;
  let y = 0;
  while (pbf.pos < pbf.length) {
    x += pbf.readSVarint();
    y += pbf.readSVarint();
    ring.push([x / UNITS, y / UNITS]);
  }
  return ring;
};
