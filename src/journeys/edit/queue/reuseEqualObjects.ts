/**
 * Returns `after`, but reuses the objects of `before` wherever the two are deeply equal. So only
 * components whose data has changed re-render.
 */
export function reuseEqualObjects<Value>(before: unknown, after: Value): Value {
  if (!isObject(before) || !isObject(after) || Array.isArray(before) !== Array.isArray(after)) {
    return after;
  }
  const names = Object.keys(after);
  const reused = names.map((name) => reuseEqualObjects(before[name], after[name]));
  const isSame =
    names.length === Object.keys(before).length &&
    names.every((name, index) => name in before && reused[index] === before[name]);
  if (isSame) return before as Value;
  return (
    Array.isArray(after)
      ? reused
      : Object.fromEntries(names.map((name, index) => [name, reused[index]]))
  ) as Value;
}

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
