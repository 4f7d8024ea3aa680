type Fields = Record<string, unknown>;

/** Merges style records deeply, the last one winning; lists are replaced. A missing record is skipped. */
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

/** Animated values are objects too, but must stay what they are. */
const isPlain = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;
