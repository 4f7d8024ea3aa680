import {random} from '@/platform/random';
import {PASSWORD_SYMBOLS} from '../forms/passwordRule';

const LOWER = 'abcdefghijklmnopqrstuvwxyz';
const UPPER = LOWER.toUpperCase();
const DIGITS = '0123456789';
const ALL = `${LOWER}${UPPER}${DIGITS}!@#$%^&*()_+=-[]{}|;:,.<>?`;

/** For accounts that nobody enters by password. It obeys the rule for passwords, so it has at least 4 characters. */
export function generateRandomPassword(length: number) {
  // The rule counts fewer symbols than there are in all.
  const sets = [LOWER, UPPER, DIGITS, PASSWORD_SYMBOLS];
  while (sets.length < length) sets.push(ALL);
  return shuffle(sets.map((set) => set[drawBelow(set.length)])).join('');
}

function shuffle<Item>(items: Item[]) {
  for (let last = items.length - 1; last > 0; last--) {
    const other = drawBelow(last + 1);
    [items[last], items[other]] = [items[other], items[last]];
  }
  return items;
}

/** Every number from 0 has the same chance. `count` is at most 256. */
function drawBelow(count: number): number {
  const [byte] = random.randomBytes(1);
  // The bytes above the last full round would favour small numbers.
  return byte < 256 - (256 % count) ? byte % count : drawBelow(count);
}
