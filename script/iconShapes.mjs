import {readFileSync} from 'node:fs';
import {FillType, Path2D, PathOp, StrokeCap, StrokeJoin} from '@napi-rs/canvas';
import {optimize} from 'svgo';

const pathOf = (svg) => / d="([^"]+)"/.exec(svg)[1];

/** An icon of @phosphor-icons/core, such as "star" or "star:fill". */
export const fromSet = (icon) => {
  const [name, weight = 'regular'] = icon.split(':');
  const file = weight === 'regular' ? name : `${name}-${weight}`;
  const url = `node_modules/@phosphor-icons/core/assets/${weight}/${file}.svg`;
  return pathOf(readFileSync(url, 'utf8'));
};

/** The same shape in a third fewer bytes: the app loads every icon when it starts. */
export const shorten = (path) =>
  pathOf(
    optimize(`<svg xmlns="http://www.w3.org/2000/svg"><path d="${path}"/></svg>`, {
      floatPrecision: 1,
      plugins: ['convertPathData'],
    }).data,
  );

// The canvas makes hundreds of points of a round corner, unless it takes the shape for a tiny one.
const SHRUNK = 1 / 16;

const scaled = (path, scale, x = 0, y = 0) => {
  const shape = new Path2D(path);
  shape.setFillType(FillType.EvenOdd);
  return shape.transform({a: scale, b: 0, c: 0, d: scale, e: x * SHRUNK, f: y * SHRUNK});
};
const read = (path) => scaled(path, SHRUNK);

const write = (path) =>
  path
    .simplify()
    .toSVGString()
    .replace(/-?[\d.]+(?:e-?\d+)?/g, (number) => number / SHRUNK);

const outline = (lines, width = 16) =>
  read(lines).stroke({width: width * SHRUNK, cap: StrokeCap.Round, join: StrokeJoin.Round});

/** Lines become filled shapes like those of the set, so that one fill colours every icon. */
export const fromLines = (lines) => write(outline(lines));

const SLASH = 'M48 40L208 216';

export const struckOut = (icon) =>
  write(read(icon).op(outline(SLASH, 48), PathOp.Difference).op(outline(SLASH), PathOp.Union));

/** The white ground of a pin. */
export const PIN =
  'M128 4a100 100 0 0 1 100 100c0 72-64 124-100 148C92 228 28 176 28 104A100 100 0 0 1 128 4Z';

/** The coloured part of a pin: an edge of the ground stays free, and so does the icon. */
export const asPin = (icon) =>
  write(
    read(PIN)
      .op(outline(PIN, 24), PathOp.Difference)
      .op(scaled(icon, 0.52 * SHRUNK, 61, 40), PathOp.Difference),
  );

const circle = (x, y, r) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;
const wheels = (r) => circle(82, 186, r) + circle(184, 186, r);

export const camper = `M56 184H32a8 8 0 0 1-8-8V76a16 16 0 0 1 16-16H188a20 20 0 0 1 20 20v4a12 12 0 0 1-12 12H184L204 136H220a12 12 0 0 1 12 12v28a8 8 0 0 1-8 8H212M108 184H156M56 96h64v36H56ZM152 96h32M152 96v40h52${wheels(24)}`;

export const camperFilled = write(
  read(
    'M40 52H188a28 28 0 0 1 28 28v4a20 20 0 0 1-16 19l12 25h8a20 20 0 0 1 20 20v28a16 16 0 0 1-16 16H32a16 16 0 0 1-16-16V76a24 24 0 0 1 24-24Z',
  )
    .op(read('M56 88h56v36H56ZM148 88h24l18 36H148Z'), PathOp.Difference)
    .op(read(wheels(36)), PathOp.Difference)
    .op(read(wheels(24)), PathOp.Union),
);
