/** Caches the latest results, up to `limit`. Simultaneous calls share the same promise. */
export const remember = <Question extends (string | number)[], Answer>(
  limit: number,
  make: (...question: Question) => Answer,
) => {
  const made = new Map<string, Answer>();
  return (...question: Question) => {
    const key = question.join('\n');
    const answer = made.get(key) ?? make(...question);
    // A Map keeps the order of insertion, so the first key is the least recently used one.
    made.delete(key);
    made.set(key, answer);
    if (made.size > limit) made.delete(made.keys().next().value!);
    return answer;
  };
};

/** Calls `make` at the first use only, and then always returns the same value. */
export const once = <T>(make: () => T) => {
  let made: {value: T} | undefined;
  return () => (made ??= {value: make()}).value;
};
