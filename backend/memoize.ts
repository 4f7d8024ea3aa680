/** Caches the latest results, up to `limit`. Simultaneous calls share the same promise. */
export const memoize = <Args extends (string | number)[], Result>(
  limit: number,
  compute: (...args: Args) => Result,
) => {
  const cached = new Map<string, Result>();
  return (...args: Args) => {
    const key = args.join('\n');
    const result = cached.get(key) ?? compute(...args);
    // A Map keeps the order of insertion, so the first key is the least recently used one.
    cached.delete(key);
    cached.set(key, result);
    if (cached.size > limit) cached.delete(cached.keys().next().value!);
    return result;
  };
};

/** Calls `compute` at the first use only, and then always returns the same value. */
export const lazy = <T>(compute: () => T) => {
  let cached: {value: T} | undefined;
  return () => (cached ??= {value: compute()}).value;
};
