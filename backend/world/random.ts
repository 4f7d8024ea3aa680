/**
 * A pseudo-random number from 0 to 1. The same key and purpose give the same number at every start,
 * so a new rule with a purpose of its own doesn't change existing data.
 */
export const random = (key: number, purpose: string): number => {
  let hash = Math.imul(key + 0x9e3779b9, 0x85ebca6b);
  for (let index = 0; index < purpose.length; index++)
    hash = Math.imul(hash ^ purpose.charCodeAt(index), 0x01000193);
  hash = Math.imul(hash ^ (hash >>> 15), 0x2c1b3c6d);
  hash = Math.imul(hash ^ (hash >>> 12), 0x297a2d39);
  return ((hash ^ (hash >>> 15)) >>> 0) / 0x1_0000_0000;
};

export const pick = <T>(list: readonly T[], key: number, purpose: string): T =>
  list[Math.floor(random(key, purpose) * list.length)]!;

/** A whole number from `low` to `high`, both included. */
export const randomInteger = (low: number, high: number, key: number, purpose: string): number =>
  low + Math.floor(random(key, purpose) * (high - low + 1));

/** The same elements, in a different order for each key. */
export const shuffled = <T>(list: readonly T[], key: number, purpose: string): T[] =>
  list
    .map((item, index) => ({item, rank: random(key, `${purpose}${index}`)}))
    .sort((a, b) => a.rank - b.rank)
    .map(({item}) => item);

/** Picks by weight: `{farm: 3, marina: 1}` gives a farm three times out of four. */
export const pickWeighted = <K extends string>(
  weights: Partial<Record<K, number>>,
  key: number,
  purpose: string,
): K => {
  const entries = Object.entries(weights) as [K, number][];
  let left = random(key, purpose) * entries.reduce((sum, [, weight]) => sum + weight, 0);
  for (const [name, weight] of entries) if ((left -= weight) < 0) return name;
  return entries[0]![0];
};
