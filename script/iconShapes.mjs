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

// The canvas works at this scale: at full size, it turns round corners into hundreds of points.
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

/** Turns lines into filled shapes like those of the set, so that `fill` colours every icon. */
export const fromLines = (lines) => write(outline(lines));

const SLASH = 'M48 40L208 216';

export const struckOut = (icon) =>
  write(read(icon).op(outline(SLASH, 48), PathOp.Difference).op(outline(SLASH), PathOp.Union));

/** The white background of a pin. */
export const PIN =
  'M128 4a100 100 0 0 1 100 100c0 72-64 124-100 148C92 228 28 176 28 104A100 100 0 0 1 128 4Z';

/** The coloured part of a pin. Edge and icon are cut out, so they show the white background. */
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

// In eight arcs: with fewer, the stroke of a circle this large comes out angular.
const crown = (r) => {
  const corners = Array.from({length: 8}, (_, index) => {
    const angle = (index * Math.PI) / 4;
    return `${192 + r * Math.cos(angle)} ${92 + r * Math.sin(angle)}`;
  });
  return `M${corners.join(`A${r} ${r} 0 0 1 `)}A${r} ${r} 0 0 1 ${corners[0]}Z`;
};

/** A tent under a tree. */
export const microCampsite = `M16 208H240M32 208L88 104L144 208M88 160V208M192 208V140${crown(48)}`;

export const microCampsiteFilled = write(
  outline('M16 208H240M192 208V140', 20)
    .op(read(`M28 208L88 96L148 208Z${crown(54)}`), PathOp.Union)
    .op(read('M88 152L112 200H64Z'), PathOp.Difference),
);

const pipe = 'M44 96H148a64 64 0 0 1 64 64v8H172v-8a24 24 0 0 0-24-24H44Z';
const drop = 'M192 192c14 14 18 22 18 30a18 18 0 0 1-36 0c0-8 4-16 18-30Z';

export const tap = `M44 80V152${pipe}M112 96V56M76 56H148${drop}`;

export const tapFilled = write(
  outline('M44 84V148M112 96V56M76 56H148', 24)
    .op(outline(pipe, 12), PathOp.Union)
    .op(read(pipe + drop), PathOp.Union),
);
