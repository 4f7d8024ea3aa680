/**
 * Returns `after`, but reuses the objects of `before` wherever the two are deeply equal. So only
 * components whose data has changed re-render.
 */
export function keepSame<Value>(before: unknown, after: Value): Value {
  if (!isParent(before) || !isParent(after) || Array.isArray(before) !== Array.isArray(after)) {
    return after;
  }
  const names = Object.keys(after);
  const kept = names.map((name) => keepSame(before[name], after[name]));
  const isSame =
    names.length === Object.keys(before).length &&
    names.every((name, index) => name in before && kept[index] === before[name]);
  if (isSame) return before as Value;
  return (
    Array.isArray(after)
      ? kept
      : Object.fromEntries(names.map((name, index) => [name, kept[index]]))
  ) as Value;
}

const isParent = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
