type Fields = Record<string, unknown>;

/** Merges style objects deeply; the last one wins. Replaces arrays, and ignores missing objects. */
export const mergeAll = <Styles extends object>(
  first: Styles,
  ...rest: (Styles | undefined)[]
): Styles =>
  [first, ...rest].reduceRight((right, left) => merge({...left}, {...right}) as Styles) as Styles;

const merge = (left: Fields, right: Fields): Fields => {
  const merged = {...left};
  for (const [key, value] of Object.entries(right)) {
    const before = merged[key];
    merged[key] = isPlain(before) && isPlain(value) ? merge(before, value) : value;
  }
  return merged;
};

/** Animated values are objects too, but must not be merged. */
const isPlain = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;
