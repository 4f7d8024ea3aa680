import {random} from '@/platform/random';
import {PASSWORD_SYMBOLS} from '../forms/passwordRule';

const LOWER = 'abcdefghijklmnopqrstuvwxyz';
const UPPER = LOWER.toUpperCase();
const DIGITS = '0123456789';
const ALL = `${LOWER}${UPPER}${DIGITS}!@#$%^&*()_+=-[]{}|;:,.<>?`;

/**
 * For accounts that log in with Google or Apple. It fulfils the password rule, so it has at least 4
 * characters, whatever `length` says.
 */
export function generateRandomPassword(length: number) {
  // `PASSWORD_SYMBOLS`, because the password rule doesn't count the other symbols in `ALL`.
  const sets = [LOWER, UPPER, DIGITS, PASSWORD_SYMBOLS];
  while (sets.length < length) sets.push(ALL);
  return shuffle(sets.map((set) => set[randomBelow(set.length)])).join('');
}

function shuffle<Item>(items: Item[]) {
  for (let last = items.length - 1; last > 0; last--) {
    const other = randomBelow(last + 1);
    [items[last], items[other]] = [items[other], items[last]];
  }
  return items;
}

/** A random integer from 0 to `count - 1`, all equally likely. `count` is at most 256. */
function randomBelow(count: number): number {
  const [byte] = random.randomBytes(1);
  // Draws again for the highest bytes, which would make small numbers more likely.
  return byte < 256 - (256 % count) ? byte % count : randomBelow(count);
}
