type Props = Readonly<Record<string, unknown>>;

/** Reads one of the props; 0, false and the empty text count as absent. */
export const getPropSelector =
  <Value>(key: string, fallback?: Value) =>
  (_state: unknown, props: Props) =>
    (props[key] || fallback) as Value;

/** @unused */
export const getPropsSelector = <P>(_state: unknown, props: P) => props;

/** The same value, or two lists of the same elements. */
export const arrayContentEquals = (a: unknown, b: unknown) =>
  Object.is(a, b) ||
  (Array.isArray(a) &&
    Array.isArray(b) &&
    a.length === b.length &&
    a.every((element, i) => Object.is(element, b[i])));
