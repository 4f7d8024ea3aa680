import {filled, outlined} from '../../src/ui/iconData';

/** Moves and scales a drawing. Its origin is the point where it touches the ground. */
const at = (x: number, y: number, scale: number, drawing: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;

const glyphs = {...outlined, ...filled};

/** An icon of the app, centred at this point. */
const drawGlyph = (name: keyof typeof glyphs, x: number, y: number, size: number, colour: string) =>
  `<path transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 256})" fill="${colour}" fill-rule="evenodd" d="${glyphs[name]}" />`;

export const drawMotorhome = (x: number, y: number, scale = 0.48) =>
  at(
    x,
    y,
    scale,
    `<ellipse cy="5" rx="112" ry="9" fill="#1f3a2c" opacity=".35" />
    <path fill="#fbf8f1" d="M-90-104H68q14 0 14 12v10q0 10-10 10 12 8 20 28 10 4 10 16v8q0 4-4 4H-90q-10 0-10-10v-68q0-10 10-10z" />
    <path fill="#2f7d6b" d="M-100-48H58v9h-158zm0 13H58v4h-158z" />
    <path fill="#e7e1d4" d="M-14-90h28v74h-28z" />
    <path fill="#3f5566" d="M-82-82q0-5 5-5h34q5 0 5 5v16q0 5-5 5h-34q-5 0-5-5zM-9-83H9v21H-9zM44-92q0-5 5-5h16q5 0 5 5v4q0 5-5 5H49q-5 0-5-5zM58-66h12q8 8 13 19H58z" />
    <g fill="#23262b"><circle cx="-60" cy="-11" r="15" /><circle cx="64" cy="-11" r="15" /></g>
    <g fill="#b9bec4"><circle cx="-60" cy="-11" r="7" /><circle cx="64" cy="-11" r="7" /></g>`,
  );

export const drawTent = (x: number, y: number) =>
  at(
    x,
    y,
    1,
    '<path fill="#4a8fa3" d="M-20 0 0-22 20 0z" /><path fill="#2f6878" d="M-6 0 0-22 6 0z" />',
  );

type Glyph = keyof typeof glyphs;

/** A pin of the map. */
export const drawPin = (x: number, y: number, scale: number, colour: string, glyph?: Glyph) =>
  at(
    x,
    y,
    scale,
    `<ellipse rx="13" ry="3" fill="#1f3a2c" opacity=".35" />
    <path fill="${colour}" stroke="#fff" stroke-width="3" d="M0 0c-7-10-31-28-31-52a31 31 0 0 1 62 0c0 24-24 42-31 52z" />
    ${glyph ? drawGlyph(glyph, 0, -52, 36, '#fff') : '<circle cy="-52" r="11" fill="#fff" />'}`,
  );

/** A speech bubble with icons. */
export const drawBubble = (x: number, y: number, glyph: Glyph, count: number, colour: string) => {
  const half = 13 * count + 11;
  return at(
    x,
    y,
    1,
    `<path fill="#fff" d="M0 0-8-12H${12 - half}q-12 0-12-12v-16q0-12 12-12h${2 * half - 24}q12 0 12 12v16q0 12-12 12H8z" />
    ${Array.from({length: count}, (_, index) => drawGlyph(glyph, 26 * (index - (count - 1) / 2), -32, 25, colour)).join('')}`,
  );
};

export const drawViewfinder = (x: number, y: number, width: number, height: number) =>
  `<path fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="M${x} ${y + 16}V${y}h16m${width - 32} 0h16v16m0 ${height - 32}v16h-16m${32 - width} 0h-16v-16" />`;

export const drawRoute = (line: string) =>
  `<path fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-dasharray="1 9" d="${line}" />`;

/** A wooden board on two posts. Long words get smaller letters. */
export const drawSign = (x: number, y: number, word: string) =>
  at(
    x,
    y,
    1,
    `<path fill="#6d4b33" d="M-34-40h5V2h-5zM29-40h5V2h-5z" />
    <rect x="-48" y="-52" width="96" height="30" rx="5" fill="#a9774f" />
    <rect x="-45" y="-49" width="90" height="24" rx="3" fill="#fdf3dd" />
    <text y="-37" text-anchor="middle" dominant-baseline="central" font-family="Board" font-size="${Math.min(15, 126 / word.length)}" fill="#244e52">${word}</text>`,
  );
