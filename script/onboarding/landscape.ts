/** The colours of a time of day, from the sky down to the trees in front. */
export type Light = {
  sky: [above: string, low: string];
  /** From the furthest to the nearest. */
  hills: string[];
  woods: string[];
  lake: string;
  meadow: [far: string, near: string];
  trees: string;
};

const WIDTH = 390;
const HEIGHT = 300;
/** The y coordinate of the shore in the middle of the picture. */
const SHORE = 244;

/** A lake among hills, seen from a meadow between trees. `things` is SVG to put on the meadow. */
export const drawLandscape = (light: Light, seed: number, things: string) => `
  <svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}">
    ${gradient('sky', ...light.sky)}
    ${gradient('meadow', ...light.meadow)}
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sky)" />
    ${drawSun(220 + 60 * random(seed))}
    ${light.hills.map((colour, row) => drawHills(colour, seed + row, 112 + 22 * row)).join('')}
    ${light.woods.map((colour, row) => drawWood(colour, seed + row, 166 + 17 * row)).join('')}
    <rect y="201" width="${WIDTH}" height="60" fill="${light.lake}" />
    ${drawGlitter(seed)}
    <path fill="url(#meadow)" d="M0 ${SHORE - 9}Q110 ${SHORE - 6} 195 ${SHORE + 1}T${WIDTH} ${SHORE}V${HEIGHT}H0z" />
    <g fill="${light.trees}">${TREES.map(([x, y, height]) => drawTree(x, y, height)).join('')}</g>
    ${things}
  </svg>`;

const gradient = (id: string, from: string, to: string) => `
  <linearGradient id="${id}" x2="0" y2="1">
    <stop stop-color="${from}" />
    <stop offset="${id === 'sky' ? 0.6 : 1}" stop-color="${to}" />
  </linearGradient>`;

/** Rings instead of a gradient, whose many colours would double the file size. */
const drawSun = (x: number) =>
  Array.from({length: 14}, (_, ring) => {
    const radius = 96 - 6.8 * ring;
    return `<circle cx="${x}" cy="98" r="${radius}" fill="#fffbe9" opacity="${0.05 + 0.012 * ring}" />`;
  }).join('');

const drawHills = (colour: string, seed: number, top: number) =>
  `<path fill="${colour}" d="M0 ${HEIGHT}${acrossPicture(6, (x) => `L${x} ${ridge(x, seed, top).toFixed(1)}`)}V${HEIGHT}z" />`;

/** Whole coordinates and equal slopes of the trees keep the file small. */
const drawWood = (colour: string, seed: number, top: number) =>
  drawHills(colour, seed + 7, top + 6) +
  `<path fill="${colour}" d="${acrossPicture(7, (step) => {
    const x = step + Math.round(4 * random(step + seed));
    const half = 3 + Math.round(2 * random(step * 3 + seed));
    return `M${x} ${Math.round(ridge(x, seed + 7, top + 6)) - 3 * half}l${half} ${4 * half}h${-2 * half}z`;
  })}" />`;

const ridge = (x: number, seed: number, top: number) =>
  top +
  9 * Math.sin(x / 61 + seed * 2.1) +
  5 * Math.sin(x / 27 + seed * 4.7) +
  Math.sin(x / 9 + seed);

const drawGlitter = (seed: number) =>
  `<path stroke="#fff" stroke-opacity=".3" d="${acrossPicture(13, (step) => {
    const y = 204 + Math.round(34 * random(step + seed)) + 0.5;
    return `M${(step * 1.1 - 20).toFixed(0)} ${y}h${Math.round(12 + 40 * random(step * 7 + seed))}`;
  })}" />`;

/** Position and height of each tree. A white curve covers the lower corners of the picture. */
const TREES = [
  [6, 240, 46],
  [67, 244, 88],
  [332, 254, 104],
  [352, 254, 60],
  [378, 254, 80],
];

const drawTree = (x: number, foot: number, height: number) => {
  const tiers = [0, 0.2, 0.4, 0.6].map((start, tier) => {
    const half = height * (0.11 + tier * 0.055);
    return `M${x} ${foot - height * (1 - start)}l${half} ${height * 0.33}h${-2 * half}z`;
  });
  return `<path d="${tiers.join('')}M${x - 1.5} ${foot - 9}h3v14h-3z" />`;
};

const acrossPicture = (step: number, draw: (x: number) => string) =>
  Array.from({length: Math.ceil(WIDTH / step) + 1}, (_, index) => draw(index * step)).join('');

/** A number from 0 to 1 that looks random, but is the same in every run. */
const random = (seed: number) => {
  const value = Math.sin(seed * 127.1 + 11.7) * 43758.5453;
  return value - Math.floor(value);
};
