/** A pseudo-random number from 0 to 1 that is always the same for the same arguments. */
export const random = (a: number, b = 0) => {
  let hash = (Math.imul(a | 0, 374761393) + Math.imul(b | 0, 668265263)) | 0;
  hash = Math.imul(hash ^ (hash >>> 13), 1274126177);
  return ((hash ^ (hash >>> 16)) >>> 0) / 4294967296;
};

/** Noise from 0 to 1 with about one hill per unit. Runs 30,000 times per tile: avoid closures. */
export const smoothNoise = (x: number, y: number, seed: number) => {
  const column = Math.floor(x);
  const row = Math.floor(y);
  const right = ease(x - column);
  const [left, next] = [column * 31 + seed, column * 31 + 31 + seed];
  return mix(
    mix(random(left, row), random(next, row), right),
    mix(random(left, row + 1), random(next, row + 1), right),
    ease(y - row),
  );
};

export const mix = (a: number, b: number, part: number) => a * (1 - part) + b * part;
const ease = (part: number) => part * part * (3 - 2 * part);
